namespace Endurance.RandomPlay;

/// <summary>A control, and a point at which the pointer would meet it.</summary>
internal sealed record Target(GameObject Control, Vector2 Point)
{
    public string Path { get; } = Control.Path;

    public bool IsUsable => Control.Get<Pressable>()?.IsUsable ?? true;

    /// <summary>Everything that answers a press and is not covered at present.</summary>
    public static List<Target> InReach(World world) =>
    [
        .. world.Canvas.GetAllInChildren<Component>()
            .Where(component => component is IClickHandler or IPointerDownHandler)
            .Select(component => component.GameObject)
            .Distinct()
            .Select(Aim)
            .OfType<Target>(),
    ];

    private static Target? Aim(GameObject control)
    {
        var area = control.CanvasRect;
        // A veil has its popup in the middle, and is met near its corner.
        foreach (var point in (Vector2[])[area.Centre, Vector2.Lerp(area.Min, area.Centre, 0.1f)])
        {
            var hit = Pointer.HitTest(point);
            if (hit == control || (hit?.GetInParents<IClickHandler>() as Component)?.GameObject == control)
                return new Target(control, point);
        }

        return null;
    }
}
