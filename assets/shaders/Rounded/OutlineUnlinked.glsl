// Name: Tarnwick/UI/Procedural/Unlinked/Outline Unlinked
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Unlinked
// Tag ShaderTip: The edge of a box, _Thickness wide. Each corner has its own radius.
#include "Rounded/outlineShape.inc"
