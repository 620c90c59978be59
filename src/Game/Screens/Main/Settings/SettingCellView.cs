namespace Game.Screens.Main.Settings;

/// <summary>The stored value of an option, the handler for changes, and whether true means that the option is on.</summary>
public readonly record struct SettingCellViewData(bool IsTrue, Action<bool>? Action, bool TrueMeansOn = false);

/// <summary>A row with a switch. While the option is off, its icon is crossed out.</summary>
public sealed class SettingCellView(string icon, Words title) : InnerView<SettingCellViewData>
{
    private readonly Switch _switch = new();
    private ListRow _row = null!;
    private SettingCellViewData _data;

    public bool IsTrue { get; private set; }

    public override void Fill(SettingCellViewData data)
    {
        base.Fill(data);
        _data = data;
        Set(data.IsTrue);
    }

    public void Set(bool isTrue)
    {
        IsTrue = isTrue;
        var isOn = isTrue == _data.TrueMeansOn;
        _switch.SetWithoutEvent(isOn);
        _row.Icon.Key = isOn ? icon : $"{icon}_off";
        _row.Title.Color = isOn ? Palette.White : Palette.Mist;
    }

    public void Change()
    {
        _data.Action?.Invoke(!IsTrue);
        Set(!IsTrue);
    }

    protected override GameObject Layout()
    {
        _switch.Changed += _ => Change();
        return _row = new ListRow(icon, title)
        {
            Place = Place.Sized(height: 124),
            Icon = { Place = Place.Square(88) },
            Title = { Style = Style.RowTitle.OneLine },
            Children = [_switch],
        };
    }
}
