namespace Endurance.RandomPlay;

/// <summary>A control, and a point at which the pointer hits it.</summary>
internal sealed record Target(GameObject Control, Vector2 Point)
{
    public string Path { get; } = Control.Path;

    public bool IsUsable => Control.Get<Pressable>()?.IsUsable ?? true;

    /// <summary>The game's controls that can be pressed and are not covered, without those of the developer panel.</summary>
    public static List<Target> InReach(World world) =>
    [
        .. world.Canvas.GetAllInChildren<Component>()
            .Where(component => component is IClickHandler or IPointerDownHandler)
            .Select(component => component.GameObject)
            .Distinct()
            .Select(Aim)
            .OfType<Target>()
            .Where(target => !target.Path.StartsWith("Canvas/Gui/")),
    ];

    private static Target? Aim(GameObject control)
    {
        var area = control.CanvasRect;
        // The background of a popup is covered in the middle, but not near its corner.
        foreach (var point in (Vector2[])[area.Centre, Vector2.Lerp(area.Min, area.Centre, 0.1f)])
        {
            var hit = Pointer.HitTest(point);
            if (hit == control || (hit?.GetInParents<IClickHandler>() as Component)?.GameObject == control)
                return new Target(control, point);
        }

        return null;
    }
}
