namespace Engine.Input;

/// <summary>An invisible area that catches the pointer.</summary>
public sealed class HitArea : Component, IPointerTarget
{
    public bool Catches(Vector2 localPoint) => GameObject.Rect.Contains(localPoint);
}
