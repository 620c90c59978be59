using Game.Screens.Main.MainMenu;

namespace Game.Screens.Main.NewGame;

/// <summary>The first screen of a new game, where the player selects the boy or the girl and enters a name.</summary>
public sealed partial class SelectCharacterWindowView : TypedView
{
    private const int MaxLength = 20;
    private const char Refused = '\0';

    private string _suggestedName = "";
    private bool _nameModified;

    public override ViewType Type => ViewType.SelectCharacterWindowView;

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    /// <summary>Always false, because there is no window behind this one.</summary>
    public override bool CanCloseView() => false;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        BindClick(_startButton, StartGame);
        _nameInput.Filter = OnValidateInput;
        if (Player.Gender == Gender.none) Player.Gender = Gender.male;
        foreach (var candidate in _candidates) Subscribe(candidate.Picked, Swap);
        OnChanged();
    }

    private void Swap(Gender gender)
    {
        Player.Gender = gender;
        OnChanged();
    }

    private void OnChanged()
    {
        foreach (var candidate in _candidates) candidate.Fill(candidate.Gender == Player.Gender);
        _stage.MoveSunTo(Player.Gender == Gender.male ? -Spread : Spread);

        var isTyped = _nameInput.Text.Length > 0 && _nameInput.Text != _suggestedName;
        if (isTyped) return;
        _nameModified = !string.IsNullOrEmpty(Player.Name);
        _suggestedName = _nameModified ? Player.Name : Player.SuggestedName;
        _nameInput.Text = _suggestedName;
    }

    private char OnValidateInput(string text, int index, char added)
    {
        var isOfNames = char.IsLetter(added) || char.IsSeparator(added);
        if (text.Length >= MaxLength || !isOfNames || !_nameInput.HasGlyph(added)) return Refused;
        _nameModified = true;
        return added;
    }

    private void StartGame()
    {
        if (!IsOnTop) return;
        Analytics.LogCharSelected(Player.Gender == Gender.male);
        Player.Name = _nameInput.Text;
        Analytics.LogCharNameAssigned(Player.Name, _nameModified);
        Player.Activate();
        ViewService.Show<MainMenuWindowView.Data>(clearStack: true);
    }
}
