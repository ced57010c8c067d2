#include "content/music/Scores.h"

using namespace Music;

namespace {

using enum Musician::Way;
using enum Use;

// clang-format off
//                      way   program side   loudness room middle
constexpr Musician Guitar  {Picks, 25, -0.35f, 0.82f, 0.25f, 57};
constexpr Musician Strummed{Picks, 25,  0.45f, 0.62f, 0.3f,  60};
constexpr Musician Upright {Picks, 32,  0,     0.78f, 0.1f,  47};
constexpr Musician Celli   {Holds, 49,  0.5f,  0.57f, 0.5f,  53};
constexpr Musician Violins {Holds, 49, -0.6f,  0.47f, 0.5f,  67};
constexpr Musician Counter {Tune,  48, -0.5f,  0.58f, 0.5f};
constexpr Musician Lead    {Tune,  26,  0.15f, 0.85f, 0.35f};
constexpr Musician Horn    {Tune,  60,  0.25f, 0.8f, 0.55f};
constexpr Musician Brushes {Beats, 40,  0,     0.7f,  0.2f};

constexpr Musician Ostinato{Picks, 48,  0.35f, 1,     0.3f,  55};
constexpr Musician Basses  {Picks, 43,  0.2f,  0.84f,  0.3f,  47};
constexpr Musician Timpani {Picks, 47, -0.2f,  0.8f,  0.5f,  57};
constexpr Musician Trombone{Holds, 57,  0.45f, 0.5f,  0.5f,  55};
constexpr Musician Horns   {Tune,  60, -0.3f,  0.8f,  0.55f};
constexpr Musician FarHorns{Tune,  60, -0.3f,  0.5f,  0.8f};
constexpr Musician Trumpet {Tune,  56,  0.1f,  0.67f, 0.55f};
constexpr Musician Flute   {Tune,  73, -0.5f,  0.66f, 0.5f};
constexpr Musician Vibraphone{Tune, 11, 0.1f, 0.9f,  0.5f};
constexpr Musician Harp    {Picks, 46, -0.3f, 0.75f, 0.5f,  65};
constexpr Musician Guard   {Beats, 48,  0,     0.84f, 0.35f};

// ---- The workshop's tune: A minor on the white keys, as all sounds of the interface

constexpr auto Picking = "0.2.1.3.q.2.1.3." "/" "0.2.1.3.q.3.2.1.";
constexpr auto Walking = "0.......q.....0." "/" "0.......q...q.0.";
constexpr auto Brushing =
    "36:6.........4..... 38:....5.......5... 42:3.2.3.2.3.2.3.2." "/"
    "36:6.........4..... 38:....5.......5... 42:3.2.3.2.3.2.3.2." "/"
    "36:6.........4..... 38:....5.......5..2 42:3.2.3.2.3.2.3.2." "/"
    "36:6.........4...4. 38:....5.....3.5.34 42:3.2.3.2.3.2.3...";
constexpr auto Riding =
    "36:7.....4...6..... 38:....6.......6... 51:5...4.2.5...4.2." "/"
    "36:7.....4...6...4. 38:....6.......6.2. 51:5...4.2.5...4.2.";

constexpr auto First =
    "-:2 a4 c5 e5:4     | d5 c5 a4:4 -:2   | -:2 a4 c5 f5:2 e5:2 | d5:6 -:2 |"
    "-:2 a4 c5 e5:3 g5  | g5:2 e5:4 d5 c5  | a4:2 c5:2 d5:3 c5   | b4:6 -:2";
constexpr auto Answer =
    "-:2 a4 c5 e5:4     | d5 c5 a4:4 -:2   | -:2 a4 c5 f5:2 a5:2 | g5:5 e5 d5 c5 |"
    "d5:3 e5 f5:2 d5:2  | c5:3 d5 e5:2 c5:2 | b4:3 a4 g4:2 b4:2  | a4:6 -:2";
constexpr auto Middle =
    "c4:3 a3 f4:4 | d4:3 b3 g4:4   | g4:2 e4:2 b3:4    | c4:3 b3 a3:4 |"
    "c4:3 a3 f4:4 | d4:3 f4 g4:4   | e4:3 d4 c4:2 e4:2 | b3:6 -:2";
constexpr auto Above =
    "e5:8 | e5:4 c5:4 | a4:4 c5:4 | e5:8 | f5:4 a5:4 | e5:8 | d5:4 b4:4 | c5:6 -:2";

constexpr auto Asks    = "Am Am/G F G Am C Dm7 Em7";
constexpr auto Answers = "Am Am/G F C Dm7 Am Em7 Am";

// ---- The allied road: D, dorian

constexpr auto March =
    "36:7.......5....... 38:5..35.3.5..35.33" "/" "36:7.......5....... 38:5..35.3.5.335333" "/"
    "36:7.......5....... 38:5..35.3.5..35.33" "/" "36:7.......5...5... 38:5.335.335.335555";
constexpr auto Road =
    "a4:3 d5 f5:4 | d5:3 c5 a4:4 | g4:3 c5 e5:4      | c5:3 b4 a4:4 |"
    "a4:3 d5 f5:4 | a5:3 g5 f5:4 | e5:3 f5 g5:2 e5:2 | d5:7 -";
constexpr auto Hill =
    "f5:4 c5:3 f5 | e5:6 c5 d5   | d5:4 b4:3 d5      | a4:7 - |"
    "f5:4 c5:3 f5 | g5:6 e5 f5   | e5:3 d5 c5:2 e5:2 | d5:7 -";
constexpr auto RoadBelow =
    "f4:4 a4:4    | a4:4 f4:4    | e4:4 g4:4         | e4:4 c4:4 |"
    "f4:4 a4:4    | c5:4 a4:4    | g4:4 c5:2 g4:2    | f4:7 -";
constexpr auto RoadChords = "Dm Dm C Am Dm F C Dm", HillChords = "F C G Dm F C Am Dm";
constexpr auto Marching = "0.0.1.0.2.0.1.0.";
constexpr auto Steps = "0...q...0...q..." "/" "0...q...0.0.q...";

// ---- Results: the workshop's tune in C

constexpr auto Home =
    "-:2 g4 c5 e5:4 | d5 c5 b4:4 g4:2 | -:2 a4 c5 e5:3 g5 | a5:4 g5:2 f5:2 |"
    "g5:3 e5 c5:4   | c5:2 d5:2 f5:4  | g5:2 f5:2 d5:4    | c5:8 |"
    "-:2 a4 c5 f5:4 | -:2 b4 d5 g5:4  | a5:4 g5:4         | c5:8";
constexpr auto HomeChords = "C G/B Am F C/E F G C F G Am_G C";

const std::vector<Score> All = {
    {"Audio/DefaultBGM", 88, 0.12f, Background, -27.5f, {
        {"Am Em7", {{Guitar, Picking}, {Strummed, "x.....x...x.x..."}, {Upright, Walking}, {Brushes, Brushing}}},
        {Asks,    {{Lead, First},  {Guitar, Picking}, {Strummed, "x.....x...x.x..."}, {Upright, Walking}, {Brushes, Brushing}}},
        {Answers, {{Lead, Answer}, {Guitar, Picking}, {Upright, Walking}, {Brushes, Brushing}, {Celli, ""}}},
        {"F G Em7 Am F G C Em7",
                  {{Horn, Middle}, {Guitar, Picking}, {Strummed, "x.....x...x.x..."}, {Upright, Walking}, {Brushes, Riding}, {Celli, ""}, {Violins, ""}}},
        {Answers, {{Lead, Answer}, {Counter, Above}, {Guitar, Picking}, {Strummed, "x.....x...x.x..."}, {Upright, Walking}, {Brushes, Riding}, {Celli, ""}}},
        {"F Em7 Dm7 Em7",
                  {{Lead, "-:2 c5 a4 c5:4 | -:2 b4 g4 b4:4 | -:2 a4 f4 a4:4 | b4:6 -:2"}, {Guitar, Picking}, {Upright, Walking}, {Celli, ""}}},
    }},
    {"Audio/DefaultRRM", 104, 0.08f, Piece, -25, {
        {HomeChords, {{Lead, Home}, {Guitar, Picking}, {Strummed, "x...x.x.x...x.x."}, {Upright, Walking}, {Brushes, Riding}, {Celli, ""}, {Violins, ""}}},
        {"C", {{Guitar, "x..............."}, {Upright, "0..............."}, {Brushes, "36:7............... 49:5..............."}, {Celli, ""}}},
    }},

    // Signals: each stands for one thing, and is known by its instruments.
    {"Audio/UI/WinSound_LQ", 132, 0, Signal, -25, {  // a stage is won
        {"C", {{Trumpet, "c5 e5 g5:2 c6:4"}, {Horns, "e4 g4 c5:2 e5:4"}, {Trombone, ""}, {Timpani, "0.0.0...0......."}, {Guard, "36:8.......8....... 59:........7......."}}},
    }},
    {"RangeAudio/Achievement", 126, 0, Signal, -26, {
        {"F_C", {{Vibraphone, "a4 c5 f5:2 e5 g5 c6:2"}, {Harp, "1.2.3.4.1.2.3.4."}}},
    }},
    {"Audio/BuyGunChime", 126, 0.1f, Signal, -26, {  // the deal is done
        {"G_C", {{Lead, "d5:2 b4:2 c5:4"}, {Strummed, "x...x.x.x......."}, {Upright, "0.......0......."}}},
    }},
    {"Audio/TrainingSound", 126, 0, Signal, -26, {  // falls in, stands to attention
        {"Dm", {{Horns, "d4 f4 a4:2 d5:4"}, {Guard, "38:4567.6.6....8... 36:........7......."}, {Basses, "0.......0......."}}},
    }},
    {"Audio/FailSound_2", 112, 0, Signal, -23, {
        {"Am_Em7", {{Horns, "e4:2 c4:2 b3:4"}, {Celli, ""}, {Basses, "0.......0......."}, {Timpani, "0.......0......."}}},
    }},

    {"Audio/AlliedBGM", 96, 0, Background, -28, {
        {"Dm Dm Dm Dm", {{Guard, March}, {Basses, Steps}, {Ostinato, "................/................/" "0.0.1.0.2.0.1.0./" "0.0.1.0.2.0.1.0."}}},
        {RoadChords, {{Horns, Road}, {Guard, March}, {Basses, Steps}, {Ostinato, Marching}}},
        {RoadChords, {{Trumpet, Road}, {Horns, RoadBelow}, {Guard, March}, {Basses, Steps}, {Ostinato, Marching}, {Trombone, ""}}},
        {HillChords, {{Flute, Hill}, {Guard, "38:3..23.2.3..23.22"}, {Basses, "0.......q......."}, {Celli, ""}, {Violins, ""}}},
        {HillChords, {{Trumpet, Hill}, {Flute, Hill}, {Guard, March}, {Basses, Steps}, {Ostinato, Marching}, {Trombone, ""}, {Timpani, "0.......0...0..."}}},
        {"Dm C Am Dm", {{Horns, "d5:8 | c5:4 g4:4 | e4:8 | d4:6 -:2"}, {Basses, "0.......q......."}, {Guard, "38:3..23.2.3..23.22"}, {Celli, ""}}},
    }},
    {"Audio/AlliedRRM", 104, 0, Piece, -25, {
        {HomeChords, {{Trumpet, Home}, {Guard, March}, {Basses, Steps}, {Ostinato, Marching}, {Trombone, ""}, {Timpani, "0.......q......."}}},
        {"C", {{Trombone, ""}, {Violins, ""}, {Basses, "0..............."}, {Timpani, "0..............."}, {Guard, "36:8............... 59:7..............."}}},
    }},
    {"Audio/AlliedIRM", 112, 0, Background, -32, {  // under shots and the announcer: low, and no tune
        {"Dm Dm Dm Dm Dm Dm C Dm", {{Basses, "0.0.0.0.0.0.0.0./0.0.0.0.0.0.q.q."}, {Timpani, "0.............../0.....0........."}, {Guard, "38:2...2...2...2.22"}}},
        {"Dm Dm F C Dm Dm Am Dm", {{Basses, "0.0.0.0.0.0.q.q."}, {Ostinato, "0.0.1.0.0.1.0.2."}, {Timpani, "0.....0........."}, {Guard, "36:5.......4....... 38:2..22.2.2..22.22"}, {Celli, ""}}},
        {"Dm Dm G G Dm F C Dm", {{Basses, "0.0.0.0.0.0.q.q."}, {Ostinato, "0.0.1.0.0.1.0.2."}, {FarHorns, "d4:8 | a4:8 | g4:8 | b4:8 | a4:8 | c5:8 | g4:8 | d4:8"}, {Guard, "36:5.......4....... 38:2..22.2.2..22.22"}, {Trombone, ""}}},
    }},
    {"Audio/Music_RangeComplete", 120, 0, Piece, -21, {
        {"C F_G C", {{Trumpet, "c5:2 g4 c5 e5:4 | f5:2 e5 f5 g5:4 | c6:8"}, {Horns, "e4:2 e4 g4 c5:4 | a4:2 a4 c5 b4:4 | e5:8"}, {Trombone, ""}, {Violins, ""}, {Basses, "0.......q......."}, {Timpani, "0.....000......./0.......0.000000/0..............."}, {Guard, "36:7............... 59:5.............../36:6.......6.......  38:........23456789/36:9............... 59:9..............."}}},
    }},
    {"Audio/Music_FullyUpgraded", 112, 0.08f, Piece, -21, {
        {"Am_G F_G C", {{Lead, "a4 c5 e5:2 d5:4 | c5 f5 a5:2 b5:4 | c6:8"}, {Strummed, "x.x.xxx.x.x.xxx./x.x.xxx.x.x.xxx./x..............."}, {Guitar, "x.......x......./x.......x......./x..............."}, {Upright, "0.......0......."}, {Brushes, "36:7.....4.7....... 38:....6.......6.../36:7.....4.7....... 38:....6.......6566/36:8............... 49:7..............."}, {Celli, ""}, {Violins, ""}}},
    }},
    {"Audio/Music_Defeated", 108, 0, Piece, -21, {
        {"Dm F_G C", {{Horns, "a4:3 d5 f5:4 | a5:3 g5 b5:4 | c6:8"}, {Trombone, ""}, {Violins, ""}, {Basses, "0...q...0...q.../0.......0......./0..............."}, {Timpani, "0.......0......./0.......0.000000/0..............."}, {Guard, "36:7....... 38:5..35.3.5..35.33/36:7....... 38:5.335.335.335789/36:9............... 59:8..............."}}},
    }},
};
// clang-format on

}  // namespace

const std::vector<Score>& Music::Scores() { return All; }
