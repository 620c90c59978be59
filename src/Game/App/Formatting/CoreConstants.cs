namespace Game.App.Formatting;

/// <summary>A colour for rich text, as six or eight hexadecimal digits without "#".</summary>
public readonly record struct ColorCode(string Code)
{
    public Color Color { get; } = ColorUtils.Parse("#" + Code);

    public string Wrap(string text) => text.Colored(Code);

    public override string ToString() => Code;
}

/// <summary>The name of an icon in <see cref="OxaSpriteService"/>.</summary>
public readonly record struct IconName(string Name)
{
    public override string ToString() => Name;
}

/// <summary>A picture inside a rich text. <see cref="ToString"/> returns its tag.</summary>
public readonly record struct SpriteName(string Name)
{
    public string XmlTag { get; } = $"<sprite name=\"{Name}\">";

    public override string ToString() => XmlTag;
}
