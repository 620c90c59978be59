// Name: Tarnwick/UI/Procedural/Box
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Linked
// Tag ShaderTip: A filled box.
#include "Rounded/boxShape.inc"
