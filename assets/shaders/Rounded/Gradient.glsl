// Name: Tarnwick/UI/Procedural/Gradient
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Linked
// Tag ShaderTip: A box that runs from its own colour at the top to _BottomColor.
#include "Rounded/gradientShape.inc"
