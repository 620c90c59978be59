// Name: Tarnwick/UI/Procedural/Unlinked/Box Unlinked
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Unlinked
// Tag ShaderTip: A filled box. Each corner has its own radius.
#include "Rounded/boxShape.inc"
