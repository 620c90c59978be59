/*
 * Throws 1500 random taps, drags, keys and texts at a page full of editors and checks that it
 * still draws and logs no unexpected error. The test loop acts on the world, which draws DrawAll;
 * that opens DrawValues or DrawChoices depending on the entered section. The edited values live in
 * fields, so they keep whatever the earlier steps did to them.
 */
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector;

public sealed class RandomUseTests : InspectorTest
{
    /// <summary>
    /// Pieces that leave half-finished numbers such as "-" or "e9" in numeric fields, along with
    /// markup, a bracket, a non-ASCII letter and a line break.
    /// </summary>
    private static readonly string[] Texts = ["1", "-", ".", "e9", "<b>", "(", "ä", "\n"];
    private static readonly Key[] Keys = [Key.Enter, Key.Backspace, Key.Delete, Key.Left, Key.Home, Key.Tab, Key.Escape];

    private readonly EnterExitContext _sections = new("random");
    private readonly TabContext _tabs = new();
    private readonly List<string> _cities = [.. Enumerable.Range(0, 12).Select(number => $"City {number}")];
    private readonly Dictionary<int, string> _sizes = new() { [10] = "ten", [20] = "twenty" };
    private string _text = "text";
    private string _city = "City 3";
    private int _number = 5;
    private int _size = 10;
    private int _from;
    private int _to = 9;
    private double _fraction = 0.5;
    private bool _flag;
    private Color _colour = Color.White;
    private Quaternion _rotation = Quaternion.Identity;
    private Rect _area = new(0, 0, 1, 1);
    private ColorMask _mask = ColorMask.G;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Random_taps_and_keys_do_no_harm(int seed)
    {
        Page = DrawAll;
        // Must come before the first draw from Rng, so that a failing seed can be run again with
        // the same steps.
        Rng.Seed(seed);
        for (var step = 0; step < 1500; step++)
        {
            // Drawn even for steps that type or press a key. Moving it into the cases would change
            // the whole sequence of a seed.
            var point = new Vector2(Rng.Range(0, 1080f), Rng.Range(0, 1920f));
            // The upper bound is excluded, so 3, 4 and 5 reach the default and about half of the
            // steps are taps.
            switch (Rng.Range(0, 6))
            {
                case 0: World.Type(Texts[Rng.Range(0, Texts.Length)]); break;
                case 1: World.Press(Keys[Rng.Range(0, Keys.Length)]); break;
                case 2: World.Drag(point, point + new Vector2(Rng.Range(-400f, 400f), Rng.Range(-400f, 400f)), frames: 3); break;
                default: World.TapAt(point); break;
            }
        }

        // Errors with this text are tolerated; any other fails the test.
        Assert.DoesNotContain(Errors, error => !error.Contains("Is Substring of"));
        Assert.NotEmpty(Lines);
    }

    private void DrawAll()
    {
        using (_sections.StartContext())
        {
            if ("Values".DuvoLabel().IsEntered().Nl()) DrawValues();
            if ("Choices".DuvoLabel().IsEntered().Nl()) DrawChoices();
            if ("Switches".DuvoLabel().Toggle_Enter(ref _flag).Nl()) "Flag".DuvoLabel().ToggleIconConfirm(ref _flag, "flag").Nl();
        }

        FullWindow.DocumentationClickOpen("A help text", "Help").Nl();
    }

    /// <summary>
    /// Text and Notes share _text, and Fraction and Slider share _fraction, so one editor has to
    /// cope with what the other has just written.
    /// </summary>
    private void DrawValues()
    {
        "Text".DuvoLabel(90).Edit(ref _text).Nl();
        "Number".DuvoLabel(90).Edit_WithButtons(ref _number).Nl();
        "Fraction".DuvoLabel(90).EditDelayed(ref _fraction).Nl();
        "Slider".DuvoLabel().Edit(ref _fraction, -1e300, 1e300).Nl();
        "Range".DuvoLabel(90).Edit_Range(ref _from, ref _to).Nl();
        "Rotation".DuvoLabel(90).Edit(ref _rotation).Nl();
        "Colour".DuvoLabel().Edit(ref _colour).Nl();
        Edit_01(ref _area).Nl();
        "Notes".DuvoLabel().EditBig(ref _text).Nl();
    }

    private void DrawChoices()
    {
        using (_tabs.StartContext())
        {
            AddTab("City", () => Select(ref _city, _cities).Nl());
            AddTab("Size", () => Select(ref _size, _sizes).Nl());
            AddTab("Mask", () => Edit_Enum(ref _mask).Nl());
        }
    }
}
