namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The colour, and a foldout with a slider for each channel.</summary>
    public static ChangesToken Edit(ref Color col) => EditFolded("Color".DuvoLabel(), ref col);

    /// <summary>The label, then the colour; in the game, a foldout of that name with a slider for each channel.</summary>
    public static ChangesToken Edit(this TextLabel label, ref Color col)
    {
        if (PaintingGameViewUI) return EditFolded(label, ref col);

        label.Write(LabelFraction);
        return Edit(ref col);
    }

    /// <summary>Edits a colour of four bytes. Channels that the user does not move keep their exact values.</summary>
    public static ChangesToken Edit(ref (byte R, byte G, byte B, byte A) col)
    {
        var edited = new Color(col.R, col.G, col.B, col.A) * (1 / 255f);
        var token = Edit(ref edited);
        if (token) col = (ToByte(edited.R), ToByte(edited.G), ToByte(edited.B), ToByte(edited.A));
        return token;

        static byte ToByte(float channel) => (byte)MathF.Round(Mathf.Clamp01(channel) * 255);
    }

    /// <param name="channel">0 to 3: red, green, blue and alpha.</param>
    public static ChangesToken Edit_ColorChannel(this Icon ico, ref Color col, int channel)
    {
        if (channel is < 0 or > 3)
        {
            $"Color has no channel {channel} ".DuvoLabel().WriteWarning();
            return ChangesToken.False;
        }

        var value = ((ColorChanel)channel).GetValueFrom(col);
        var token = ico.Edit(ref value, 0, 1);
        if (token) ((ColorChanel)channel).SetValueOn(ref col, value);
        return token;
    }

    /// <inheritdoc cref="Edit_ColorChannel(Icon, ref Color, int)"/>
    public static ChangesToken Edit_ColorChannel(this TextLabel label, ref Color col, int channel)
    {
        if (channel is < 0 or > 3)
        {
            $"{label} color does not have {channel}'th channel".DuvoLabel().WriteWarning();
            return ChangesToken.False;
        }

        var value = ((ColorChanel)channel).GetValueFrom(col);
        var token = label.Edit(ref value, 0, 1);
        if (token) ((ColorChanel)channel).SetValueOn(ref col, value);
        return token;
    }

    private static ChangesToken EditFolded(TextLabel label, ref Color col)
    {
        Icon.Empty.GetIcon().Draw(col);
        if (!label.IsFoldout()) return ChangesToken.False;

        Nl();
        return Icon.Red.Edit_ColorChannel(ref col, 0).Nl()
            | Icon.Green.Edit_ColorChannel(ref col, 1).Nl()
            | Icon.Blue.Edit_ColorChannel(ref col, 2).Nl()
            | Icon.Alpha.Edit_ColorChannel(ref col, 3).Nl();
    }
}
