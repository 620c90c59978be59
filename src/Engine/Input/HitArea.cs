namespace Engine.Input;

/// <summary>An area that catches the pointer and draws nothing.</summary>
public sealed class HitArea : Component, IPointerTarget
{
    public bool Catches(Vector2 localPoint) => GameObject.Rect.Contains(localPoint);
}
