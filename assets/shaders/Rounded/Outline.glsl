// Name: Tarnwick/UI/Procedural/Outline
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Linked
// Tag ShaderTip: The edge of a box, _Thickness wide.
#include "Rounded/outlineShape.inc"
