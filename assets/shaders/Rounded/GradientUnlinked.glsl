// Name: Tarnwick/UI/Procedural/Unlinked/Gradient Unlinked
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Unlinked
// Tag ShaderTip: A box that runs from its own colour at the top to _BottomColor. Each corner has its own radius.
#include "Rounded/gradientShape.inc"
