// What a shot hits: dust, sparks and splinters fly by it, and holes look like it.
#pragma once

class SceneObject;

enum class Surface { Concrete, Dust, Metal, Wood, Cloth, Paper };

Surface SurfaceOf(const SceneObject& hit);
