// What a shot hits: dust, sparks and splinters fly by it, and holes look like it.
#pragma once

class SceneObject;

enum class HitSurface { Concrete, Dust, Metal, Wood, Cloth, Paper };

HitSurface SurfaceOf(const SceneObject& hit);
