#include "content/clay/Heads.h"

using enum Feel;

void Heads::Add(Clay& clay, const Face& face) {
  const int skin = clay.Add({Skin, face.skin, 0.54f, 0.028f}), eye = clay.Add({Eye, face.eyes, 0.1f, 0.05f}),
            hair = clay.Add({face.isWoman ? Plain : Hair, face.hair, 0.6f, 0.04f}),
            lash = clay.Add({Plain, Dark * 0.5f, 0.7f, 0.03f});
  const bool isWoman = face.isWoman;
  const float w = isWoman ? 0.94f : 1.0f, jaw = isWoman ? 0.66f : 0.6f + 0.4f * face.jaw;
  clay.headTurn = Clay::Turned(face.turn);
  clay.lift = isWoman ? 2.6f : 0.8f;

  clay.Ball(skin, {0, 3.4f, -1.6f}, {7.5f * w, 7.9f, 9.0f}).Once();
  const float up = isWoman ? 1.0f : 0.0f;  // a shorter lower face
  clay.Ball(skin, {0, -2.4f + 0.5f * up, 2.0f}, {isWoman ? 5.7f : 6.3f, isWoman ? 6.3f : 7.2f, 5.9f})
      .Once()
      .Blend(3);
  clay.Limb(skin, {4.9f * jaw, -4.8f, -0.4f}, {1.7f * jaw, -9.3f + 1.5f * up, 4.9f}, 1.7f, 1.6f - 0.2f * up)
      .Blend(3);
  clay.Ball(skin, {0, -9.3f + 1.6f * up, 5.7f}, {2.1f * jaw, 1.6f - 0.2f * up, 1.7f - 0.2f * up})
      .Once()
      .Blend(2.4f);
  clay.Ball(skin, {4.2f * w, isWoman ? -1.4f : -1.7f, 4.7f}, {2.1f, 1.5f, 2.0f}).Blend(2.4f);  // cheekbones
  if (!isWoman) clay.Limb(skin, {1.6f, 2.5f, 7.0f}, {5.0f, 2.5f, 5.0f}, 0.7f * face.brow, 0.6f).Blend(2.2f);
  clay.Ball(skin, {3.15f, 0.25f, 8.7f}, {2.25f, 1.5f, 2.1f}).Carve(isWoman ? 1.3f : 1.7f);  // sockets
  clay.Ball(skin, {0, -5.9f + up, 5.2f}, {3.5f - 0.3f * up, 2.6f - 0.3f * up, 2.1f - 0.1f * up})
      .Once()
      .Blend(2.2f);

  // The nose.
  const float n = face.nose * (isWoman ? 0.72f : 1.0f), tip = 0.45f * up;
  clay.Limb(skin, {0, 1.3f, 6.9f}, {0, -2.7f + tip, 8.3f + 0.9f * n}, 0.68f * n, 0.90f * n)
      .Once()
      .Blend(1.3f);
  clay.Ball(skin, {1.15f * n, -3.1f + tip, 7.95f}, {0.8f * n, 0.7f, 0.95f}).Blend(0.7f);
  clay.Ball(skin, {(isWoman ? 0.86f : 0.60f) * n, -3.8f + 1.6f * tip, 8.6f},
            {0.36f * n * n, 0.33f * n * n, 0.6f * n})
      .Carve(0.3f * n);

  // Eyes, and lids that are parts of a larger ball.
  const Vector3 at{3.15f, 0.35f, 6.05f};
  const float large = isWoman ? 1.24f : 1.0f;
  clay.Ball(eye, at, Vector3(1.24f * large));
  const Vector3 upper{isWoman ? 0.03f : 0.0f, 1, 0.36f}, lower{0.05f, -1, 0.2f};
  clay.Lid(skin, at, upper, 1.42f * large, face.lids * large, 2).Blend(0.25f);
  clay.Lid(lash, at, upper, (isWoman ? 1.51f : 1.45f) * large, face.lids * large - 0.07f,
           face.lids * large + (isWoman ? 0.08f : 0.03f));
  clay.Lid(skin, at, lower, 1.38f * large, (isWoman ? 0.66f : 0.84f) * large, 2).Blend(0.25f);

  // Lips, the line between them, and what lies around them.
  const float full = isWoman ? 0.74f : 0.85f, wide = isWoman ? 2.5f : 2.9f, in = isWoman ? -0.14f : 0,
              smile = face.smile;
  const float middle = -6.1f + 1.15f * up;
  clay.lipColour = isWoman ? Vector3(0.88f, 0.34f, 0.33f) : Vector3(0.90f, 0.68f, 0.64f);
  clay.lipsFrom = clay.lumps.size();
  clay.Strip(skin,
             {{0.12f, middle + 0.38f * full, -0.12f + in, 0.42f * full},
              {wide * 0.55f, middle + 0.30f * full + smile * 0.3f, -0.14f + in, 0.36f * full},
              {wide, middle + smile, -0.10f, 0.12f}},
             0.35f);
  clay.Strip(skin,
             {{0, middle - 0.52f * full, -0.12f + in, 0.50f * full},
              {wide * 0.5f, middle - 0.42f * full + smile * 0.3f, -0.14f + in, 0.44f * full},
              {wide * 0.95f, middle + smile * 0.9f, -0.10f, 0.12f}},
             0.35f);
  clay.lipsTo = clay.lumps.size();
  const float front = clay.Front(0, middle), aside = clay.Front(wide * 0.55f, middle + smile * 0.4f),
              corner = clay.Front(wide, middle + smile);
  clay.Limb(skin, {0, middle - 0.02f, front + 0.12f}, {wide * 0.55f, middle + smile * 0.4f, aside + 0.10f},
            0.14f, 0.12f)
      .Carve(0.12f);
  clay.Limb(skin, {wide * 0.55f, middle + smile * 0.4f, aside + 0.10f},
            {wide * 1.06f, middle + smile, corner + 0.05f}, 0.12f, 0.14f)
      .Carve(0.16f);

  // Ears, neck.
  clay.Ball(skin, {7.55f * w, 0.3f, -1.5f}, {0.55f, 2.9f, 1.8f}).Turn({-10, 32, -8}).Blend(0.6f);
  clay.Ball(skin, {8.15f * w, 0.6f, -1.0f}, {0.5f, 1.9f, 1.05f}).Turn({-10, 32, -8}).Carve(0.5f);
  clay.Limb(skin, {0, -6, -2.4f}, {0, -19, -4}, isWoman ? 3.7f : 5.2f, isWoman ? 4.3f : 5.8f)
      .Once()
      .Blend(2.2f);
  if (!isWoman) clay.Limb(skin, {5.0f, -7, -2}, {1.6f, -17, 0.8f}, 1.0f, 0.9f).Blend(2.2f);

  // Brows.
  const float thick = isWoman ? 0.23f : 0.30f * face.brow, arch = isWoman ? 0.75f : 0.1f,
              off = isWoman ? -0.13f : 0;
  clay.Strip(hair,
             {{1.6f, 2.5f + arch * 1.55f, off, thick},
              {3.7f, 3.0f + arch * 1.2f, off, thick},
              {5.5f * w, 2.4f + arch * 0.9f, off, 0.10f}},
             0.1f);

  clay.tints = {{{4.2f, -2.6f, 6.2f}, {2.6f, 2.0f, 3.0f}, {1.1f, 0.80f, 0.77f}, 0.55f},
                {{0, -2.9f, 9.2f}, {1.6f, 1.5f, 1.6f}, {1.1f, 0.80f, 0.76f}, 0.55f, false},
                {{7.6f, 0, -1}, {1.6f, 3.2f, 2.4f}, {1.1f, 0.76f, 0.72f}, 0.6f},
                {{3.15f, 0.9f, 7},
                 {2.1f, 1.2f, 2},
                 isWoman ? Vector3(0.62f, 0.52f, 0.52f) : Vector3(0.9f, 0.78f, 0.76f),
                 0.5f}};
  if (face.stubble > 0) {
    const Vector3 shade = Vector3(0.5f, 0.52f, 0.56f);
    clay.tints.push_back({{2.6f, -7.8f, 4.5f}, {4.6f, 3.6f, 6.0f}, shade, face.stubble});
    clay.tints.push_back({{0, -4.6f, 8.0f}, {2.6f, 0.7f, 1.6f}, shade, face.stubble, false});
  }
}

void Heads::AddShortHair(Clay& clay, Vector3 colour, float thickness) {
  clay.Apart();
  const int hair = clay.Add({Hair, colour, 0.5f, 0.04f});
  clay.Ball(hair, {0, 4.6f, -2.6f}, {7.35f + thickness, 7.4f + thickness, 8.5f + thickness}).Once();
  clay.Limb(hair, {7.0f, 3.5f, 1.6f}, {7.0f, -0.4f, 1.4f}, 0.55f, 0.3f).Blend(1);
  clay.Ball(hair, {0, -1, -6.5f}, {6.2f, 6, 4.6f}).Once().Blend(2);
}
