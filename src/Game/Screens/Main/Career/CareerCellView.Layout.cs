using Game.Screens.Main.Career.JobCards;
using Game.Screens.Main.Career.SkillCells;

namespace Game.Screens.Main.Career;

partial class CareerCellView
{
    private const float LineX = 60;
    private const float CardsLeft = 104;
    private const float ArrowY = 42;

    private static readonly TextStyle FormerTitle = Style.Figure.In(Palette.TapeLight);

    private readonly Label _jobTitle = new(Style.RowText.OneLine) { Name = "Title", Place = Place.Inset(left: 28, right: 28) };
    private readonly Box _titleGround = new(Palette.Dusk.WithAlpha(0.7f), Radius.Row);
    private readonly Card _card = new() { Place = Place.Fill.Floating() };
    private readonly ListGround _skillsGround = new();
    private readonly CellList<CareerSkillViewCell> _skills = new(static () => new());
    private readonly CareerLine _line = new()
    {
        Place = Place.Fill with { AnchorMax = new(0, 1), Size = new(26, 0), Position = new(LineX, 0) },
    };
    private readonly Icon _arrow = new(null, 76) { Place = Place.At(LineX, ArrowY, 76, 76) };
    private readonly Mask _unfolding = new() { Padding = new Insets(Top: -Space.S), Enabled = false };
    private Column _body = null!;
    private GameObject _cellContent = null!;
    private CareerJobCellView? _jobCell;
    private CareerJobCurrentCellView? _jobCurrentCell;

    // Created on first use, because most cells show neither card.
    private CareerJobCellView JobCell => _jobCell ??= AtHead(new CareerJobCellView());

    private CareerJobCurrentCellView JobCurrentCell => _jobCurrentCell ??= AtHead(new CareerJobCurrentCellView());

    protected override GameObject Layout()
    {
        _titleGround.GameObject.AddChild(_jobTitle);
        _skills.GameObject.Add(_skillsGround).Add(new Column());
        _body = new Column { Children = [_card, _titleGround, _skills] };
        _cellContent = new Column { Place = Place.Top(), Padding = (CardsLeft, 4, Space.Window, Space.S), Children = [_body] };
        return new("Job") { Components = [_unfolding], Children = [_line, _arrow, _cellContent] };
    }

    private T AtHead<T>(T card) where T : Component
    {
        _body.GameObject.AddChild(card).GameObject.SiblingIndex = _titleGround.GameObject.SiblingIndex;
        return card;
    }

    private void ApplyLook(JobState state)
    {
        var isHeld = state is JobState.Finished or JobState.Current;
        _skills.Active = isHeld;
        _card.Active = state == JobState.Current;
        _jobCurrentCell?.Active = state == JobState.Current;
        _jobCell?.Active = state == JobState.Next;
        _body.Padding = state switch
        {
            JobState.Current => (Space.S, 0, Space.S, Space.S),
            JobState.Finished => (Space.S, 0),
            JobState.Next => (0, 0, 0, Space.S),
            _ => default(Insets),
        };

        _titleGround.Active = state is JobState.Finished or JobState.Locked;
        _titleGround.Place = Place.Sized(height: isHeld ? 84 : 76);
        _titleGround.Enabled = !isHeld;
        _jobTitle.Style = isHeld ? FormerTitle : Style.RowText.OneLine;
        _skillsGround.Fill = state == JobState.Current ? Palette.Dusk.WithAlpha(0.8f) : Palette.FormerJob;

        var (arrow, lineColors) = state switch
        {
            JobState.Locked => ("step_later", (KeyColors?)null),
            JobState.Next => ("step_next", KeyColors.Of(ButtonType.CollectReward)),
            _ => ("step_held", KeyColors.Of(ButtonType.Action)),
        };
        _arrow.Key = arrow;
        _line.Colors = lineColors;
        _line.StartsAt = state == JobState.Next ? ArrowY : 0;
    }
}
