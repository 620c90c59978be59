namespace Engine.Layouts;

/// <summary>A component with a preferred size. It calls <see cref="GameObject.InvalidateLayout"/> when that changes.</summary>
public interface ILayoutContent
{
    float PreferredWidth { get; }

    float PreferredHeight(float width);
}
