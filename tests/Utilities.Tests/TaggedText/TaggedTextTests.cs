/*
 * Pins down the tagged text format, in which an entry is a tag, the length of its data and the
 * data, each followed by a bar. CfgEncoder builds such text, and CfgData and CfgDecoder take it
 * apart again, so most tests write or parse a small literal and compare the exact result. The
 * Shape records serve as encodable elements, and Probe hands decoding calls to a delegate so that
 * a test can watch or fail them. Failures are checked twice, as exceptions and as the messages
 * that gather in Errors.
 */
namespace Utilities.Tests.TaggedText;

public sealed class TaggedTextTests : WorldTest
{
    /// <summary>
    /// Compares encoder output character by character, so a change to a number format, a tag or a
    /// default that is left out shows up here. The lengths can be checked by hand: Vector3(1.5, 0,
    /// -2) gives "x|3|1.5|" with 8 characters and "z|2|-2|" with 7, hence "v|15|", and the zero y
    /// is not written. Vector parts are rounded to six decimals, so 0.0000006 becomes 1E-06 while
    /// 0.0000004 becomes zero and drops out. The Add_IfNot calls leave no entry for values that
    /// match their default; 0.05 is dropped because it lies under the given limit of 0.1.
    /// </summary>
    [Fact]
    public void Values_are_written_in_their_fixed_form() => Assert.All(new (string Expected, CfgEncoder Actual)[]
    {
        ("b|1|y|n|2|12|s|3|a|b|v|15|x|3|1.5|z|2|-2||l|11|e|1|p|e|0|||c|0||", new CfgEncoder()
            .Add_Bool("b", true).Add("n", 12).Add_String("s", "a|b").Add("v", new Vector3(1.5f, 0, -2))
            .Add("l", new List<string> { "p", null! }).Add_String("c", null)),
        ("c|24|r|1|1|g|1|1|b|1|1|a|1|1||", new CfgEncoder().Add("c", Color.White)),
        ("q|6|w|1|1||", new CfgEncoder().Add("q", Quaternion.Identity)),
        ("m|28|00|1|1|11|1|1|22|1|1|33|1|1||", new CfgEncoder().Add("m", Matrix4x4.Identity)),
        ("arr|27|len|1|2|e|6|n|1|5||null|0|||", new CfgEncoder().Add("arr", new Shape?[] { new Circle { Size = 5 }, null })),
        ("v|10|x|5|1E-06||", new CfgEncoder().Add("v", new Vector2(0.0000006f, 0.0000004f))),
        ("rc|28|pos|0||size|12|x|1|2|y|1|3|||", new CfgEncoder().Add("rc", new Rect(0, 0, 2, 3))),
        ("a|12|1.234568E+07|b|3|0.1|", new CfgEncoder().Add("a", 12_345_678f).Add("b", 0.1f)),
        ("t|8|len|1|0||", new CfgEncoder().Add("t", Array.Empty<Matrix4x4>())),
        ("loc|1|y|pos|12|x|1|3|y|1|4||size|18|x|1|2|y|1|2|z|1|1||rot|26|z|8|0.707107|w|8|0.707107||",
            new GameObject { Position = new Vector2(3, 4), Scale = new Vector2(2, 2), Rotation = 90 }.EncodeTransform(local: true)),
        ("f|3|0.2|p|1|0|n|1|n|v|18|x|1|1|y|1|1|z|1|1||", new CfgEncoder()
            .Add_IfNotZero("e", 0.05f, 0.1f).Add_IfNotZero("f", 0.2f, 0.1f).Add_IfNotZero("z", Vector3.Zero).Add_IfNotZero("i", 0)
            .Add_IfNotNegative("m", -1).Add_IfNotNegative("p", 0).Add_IfTrue("y", false).Add_IfFalse("n", false)
            .Add_IfNotOne("o", Vector4.One).Add_IfNotOne("v", new Vector3(1, 1, 1.0000001f)).Add_IfNotWhite("w", Color.White)
            .Add_IfNotEmpty("s", "").Add_IfNotEmpty("l", new List<int>()).Add_IfNotEmpty("d", new Dictionary<string, string>())),
        ("c|0||",
            new CfgEncoder().Add_IfNotBlack("b", Color.Black).Add_IfNotBlack("c", Color.Clear).Add_IfNotDefault("d", new CountlessInt())),
    }, pair => Assert.Equal(pair.Expected, pair.Actual.ToString()));

    /// <summary>
    /// Sends each value through Encode and back and compares the whole struct, which also covers
    /// the parts left out as zero, because the reader has to fill them in again.
    /// </summary>
    [Fact]
    public void What_is_written_reads_back()
    {
        var matrix = Matrix4x4.CreateTranslation(1, -2, 3);
        var rect = new Rect(1, 2, 3, 4);
        var color = new Color(0.25f, 0, 1, 0.5f);
        var bones = new BoneWeight(0, 3, 0, 7, new Vector4(0.5f, 0.5f, 0, 0));
        Assert.Equal(matrix, matrix.Encode().CfgData.ToMatrix4X4());
        Assert.Equal(rect, rect.Encode().CfgData.ToRect());
        Assert.Equal(color, color.Encode().CfgData.ToColor());
        Assert.Equal(bones, bones.Encode().CfgData.ToBoneWeight());

        // This list is wrapped in "_lst" behind a "_lstMeta" entry, unlike the bare "e" entries
        // used elsewhere. Its "null" entry becomes a Circle of size 0 and not a null reference, or
        // reading circle.Size would throw.
        new CfgData("_lstMeta|1|x|_lst|11|e|6|n|1|5|||null|0||").ToList(out List<Circle> circles);
        Assert.Equal([5, 0], circles.Select(circle => circle.Size));
    }

    /// <summary>
    /// Reads each text into a collection, writes that under the tag "t" and compares the data of
    /// "t" with the start text. Order counts: the dictionary text has b before a and must keep it.
    /// Dictionary keys serve as the tags themselves, also when they are numbers, as in "7|3|x|y|",
    /// where the length 3 keeps the bar inside the value.
    /// </summary>
    [Fact]
    public void Collections_keep_their_text_when_they_are_read_and_written_again() =>
        Assert.All(new (string Text, Func<CfgData, CfgEncoder> ReadAndWrite)[]
        {
            ("e|1|3|e|2|-1|", data =>
            {
                data.ToList(out List<int> numbers);
                return new CfgEncoder().Add("t", numbers);
            }),
            ("e|10|4294967295|", data =>
            {
                data.ToList(out List<uint> numbers);
                return new CfgEncoder().Add("t", numbers);
            }),
            ("e|12|r|1|1|a|1|1||e|0||", data =>
            {
                data.ToList(out List<Color> colors);
                return new CfgEncoder().Add("t", colors);
            }),
            ("len|1|1|e|7|03|1|5||", data =>
            {
                data.ToArray(out var matrices);
                return new CfgEncoder().Add("t", matrices);
            }),
            ("b|1|2|a|1|1|", data =>
            {
                data.ToDictionary(out Dictionary<string, int> counts);
                return new CfgEncoder().Add("t", counts);
            }),
            ("7|3|x|y|", data =>
            {
                data.ToDictionary(out Dictionary<int, string> names);
                return new CfgEncoder().Add("t", names);
            }),
            ("big|6|n|1|9||", data =>
            {
                data.ToDictionary(out Dictionary<string, Circle> circles);
                return new CfgEncoder().Add("t", circles);
            }),
            ("e|11|e|6|n|1|1|||e|11|e|6|n|1|2|||", data =>
            {
                data.Decode_ListOfList(out List<List<Circle>> groups);
                // The empty group in the middle must leave no entry, since the expected text has
                // just the two groups that were read.
                return new CfgEncoder().Add_IfNotEmpty("t", [groups[0], [], groups[1]]);
            }),
        }, collection => Assert.Equal(collection.Text, Inner(collection.ReadAndWrite(new CfgData(collection.Text))).ToString()));

    /// <summary>
    /// Parsing falls back without an exception. 2147483648 is one more than an int can hold, so
    /// ToInt gives its argument 7, and "1,5" gives 0 and not 15. Enum names ignore case unless told
    /// otherwise. An unknown tag such as q is passed over while x is still read, and an empty text
    /// gives default(Quaternion), whose parts are all 0, not the identity.
    /// </summary>
    [Fact]
    public void A_value_that_does_not_parse_is_the_default() => Assert.All(new (object? Expected, object? Actual)[]
    {
        (12, new CfgData(" 12 ").ToInt(7)),
        (7, new CfgData("1.5").ToInt(7)),
        (7, new CfgData("2147483648").ToInt(7)),
        (0u, new CfgData("-1").ToUInt()),
        (2.5f, new CfgData("  2.5  ").ToFloat()),
        (0f, new CfgData("1,5").ToFloat()),
        (0f, new CfgData(null).ToFloat()),
        (false, new CfgData("Y").ToBool()),
        (DayOfWeek.Friday, new CfgData("friday").ToEnum<DayOfWeek>()),
        (DayOfWeek.Monday, new CfgData("friday").ToEnum(DayOfWeek.Monday, ignoreCase: false)),
        (Vector3.UnitX, new CfgData("x|1|1|q|1|5|").ToVector3()),
        (default(Quaternion), new CfgData("").ToQuaternion()),
    }, pair => Assert.Equal(pair.Expected, pair.Actual));

    /// <summary>
    /// Entries are matched to elements by position, and "_lstMeta" takes up position 0. The first
    /// circle therefore keeps its 1, the second takes 8 from the entry at position 1, and the 9 at
    /// position 2 has no element to go to; the list does not grow.
    /// </summary>
    [Fact]
    public void Existing_elements_take_the_entries_at_their_positions()
    {
        List<Circle> circles = [new() { Size = 1 }, new() { Size = 2 }];
        new CfgData("_lstMeta|0||e|6|n|1|8||e|6|n|1|9||").TryToListElements(circles);
        Assert.Equal([1, 8], circles.Select(circle => circle.Size));
    }

    /// <summary>
    /// A tag has no length in front of it, so an empty key or one with a bar could not be found
    /// again. Both are dropped with one logged error each. Values may hold bars, because their
    /// length is written.
    /// </summary>
    [Fact]
    public void A_key_that_would_break_the_text_is_left_out()
    {
        new Dictionary<string, string> { [""] = "1", ["a|b"] = "2", ["good"] = "x|😀" }
            .Encode().CfgData.ToDictionary(out Dictionary<string, string> read);
        Assert.Equal(new() { ["good"] = "x|😀" }, read);
        Assert.Equal(2, Errors.Count);
    }

    /// <summary>
    /// Each case follows the intact entry "n|1|5|", whose value must stay although the call throws:
    /// entries are applied one by one, without a rollback. The intact part has 6 characters, so the
    /// empty tag stands at index 6 and position 7 is just past its bar. The lengths cover a
    /// negative one, one that reaches far past the end and one too large for an int. The empty
    /// expected message of the last case matches whatever was logged.
    /// </summary>
    [Theory]
    [InlineData("|1|x|", "Tag was empty after [n] tag. Position: 7")]
    [InlineData("a|z|x|", "Couldn't get next splitter section [a] of n|1|5|a|z|x|")]
    [InlineData("a|-6|x|", "Couldn't get next splitter section [a]")]
    [InlineData("a|2147483647|x|", "Couldn't get next splitter section [a]")]
    [InlineData("a|99999999999|x|", "Couldn't get next splitter section [a]")]
    [InlineData("no bar", "")]
    public void Damaged_text_fails_and_keeps_what_came_before(string damage, string logged)
    {
        var circle = new Circle();
        Assert.ThrowsAny<Exception>(() => circle.Decode(new CfgData("n|1|5|" + damage)));
        Assert.Equal(5, circle.Size);
        Assert.StartsWith(logged, Errors.FirstOrDefault(""));
    }

    /// <summary>
    /// The size of the array follows from the entries found, not from the number claimed under
    /// "len": two billion are announced, one entry exists and one element results.
    /// </summary>
    [Fact]
    public void Manipulated_lengths_and_nesting_allocate_no_memory()
    {
        Assert.Single(new CfgData("len|10|2000000000|e|0||").ToArray(out _));

        // Each round wraps the text so far in another list entry, which nests it 500 levels deep.
        // Reading must end in an ArgumentException that can be caught, as running out of stack
        // would end the whole process.
        var nested = Enumerable.Range(0, 500).Aggregate(new CfgEncoder(), (inner, _) => new CfgEncoder().Add(CfgData.ListTag, inner));
        Assert.Throws<ArgumentException>(() => nested.CfgData.ToList(out List<Circle> _));
    }

    /// <summary>
    /// While handling tag a, the probe starts and finishes a second call that ignores errors. If
    /// the end of that inner call switched the ignoring off, the exception at b would escape and c
    /// would not be seen. The last line checks that the ignoring is over once the outer call has
    /// returned.
    /// </summary>
    [Fact]
    public void Errors_are_ignored_until_the_outer_call_ends()
    {
        var seen = new List<string>();
        var probe = new Probe(tag =>
        {
            seen.Add(tag);
            if (tag == "a") new CfgDecoder("damaged").DecodeTagsIgnoreErrors(new Circle());
            if (tag == "b") throw new InvalidOperationException();
        });

        new CfgDecoder("a|0||b|0||c|0||").DecodeTagsIgnoreErrors(probe);
        Assert.Equal(["a", "b", "c"], seen);
        Assert.Throws<InvalidOperationException>(() => new CfgDecoder("b|0||").DecodeTagsFor(probe));
    }

    /// <summary>
    /// The text repeats two entries 4000 times and both fail, one by a direct exception and one in
    /// a nested decoder, which makes 8000 errors. Ten are logged, and the eleventh line counts the
    /// other 7990, so nested failures share the tally of the outer call.
    /// </summary>
    [Fact]
    public void Thousands_of_bad_entries_give_ten_short_lines_and_the_number_of_the_others()
    {
        var text = string.Concat(Enumerable.Repeat("bad|0||nested|4||1|x|", 4000));
        new CfgDecoder(text).DecodeTagsIgnoreErrors(new Probe(tag =>
        {
            // The exception message is the whole text, 4000 times 21 characters, so the limit of
            // 310 below holds only if long messages are cut.
            if (tag == "bad") throw new InvalidOperationException(text);
            new CfgDecoder("damaged").DecodeTagsIgnoreErrors(new Circle());
        }));

        Assert.Equal(11, Errors.Count);
        Assert.Equal("7990 more errors in the same text", Errors[^1]);
        Assert.All(Errors, error => Assert.InRange(error.Length, 20, 310));
    }

    /// <summary>
    /// A custom decode that calls Decode on its own object again would recurse without end; the
    /// guard turns the second entry into a logged error. The first part throws out of the decode,
    /// and the guard must be released then, or Whole would not run in the second part and calls
    /// would stay 0.
    /// </summary>
    [Fact]
    public void The_loop_guard_survives_children_and_failures()
    {
        var probe = new Probe(_ => { }) { Whole = _ => throw new IOException() };
        Assert.Throws<IOException>(() => probe.Decode(default));

        var calls = 0;
        probe.Whole = data =>
        {
            calls++;
            Assert.Equal(1, calls);
            // Decoding another object in between must not clear the guard that is still held for
            // the probe.
            new CountlessInt().Decode(default);
            probe.Decode(data);
        };
        probe.Decode(default);
        Assert.Equal(1, calls);
        Assert.Equal(["Decode Full is probably calld from Decode Custom call"], Errors);
    }

    /// <summary>
    /// Compares two ways to store the class of an element. By tag, the registry finds every class
    /// again. By index, only classes named in the DerivedList attribute of Shape can be stored, so
    /// the Square comes back as null.
    /// </summary>
    [Fact]
    public void Lists_keep_the_classes_of_their_elements()
    {
        List<Shape?> shapes = [new Square { Size = 1 }, null, new Circle { Size = 2 }];
        var registry = TaggedTypes<Shape>.DerrivedList!;
        Inner(new CfgEncoder().Add_Abstract("l", shapes)).ToList(out List<Shape?> byTag, registry);
        Inner(new CfgEncoder().Add_Derrived("l", shapes)).ToList_Derrived(out List<Shape?> byIndex);

        Assert.Equal(shapes, byTag);
        Assert.Equal([null, null, shapes[2]], byIndex);
        Inner(new CfgEncoder().Add("one", shapes[0]!, registry)).Decode(out Shape? one, registry);
        Assert.Equal(shapes[0], one);
        Assert.Equal(["circle", "square"], registry.Keys);
        // Circle and Impostor claim the same tag, which is logged once. As this is the single
        // error, storing the unlisted Square by index logs nothing.
        Assert.Contains("both share the same tag circle", Assert.Single(Errors));
        // The indices follow the order of the keys, so 0 is circle and 1 is square. The list
        // already holds a Square, which allows just one per list.
        Assert.True(registry.CanAdd(0, shapes));
        Assert.False(registry.CanAdd(1, shapes));

        // The element is replaced by one of the new class, and its Size of 1 is carried over.
        shapes.TryChangeObjectType(0, typeof(Circle));
        Assert.Equal(new Circle { Size = 1 }, shapes[0]);
    }

    /// <summary>
    /// Returns the data of the first entry without its tag and length. GetNextTag has to come
    /// first, because it moves the decoder to the entry that GetData then reads.
    /// </summary>
    private static CfgData Inner(CfgEncoder encoder)
    {
        var decoder = new CfgDecoder(encoder.CfgData);
        decoder.GetNextTag();
        return decoder.GetData();
    }

    /// <summary>
    /// Lists Circle but not Square, which the test of stored classes relies on. As records, shapes
    /// compare by value, so lists of them can be compared directly after a round trip.
    /// </summary>
    [DerivedList(typeof(Circle))]
    private abstract record Shape(string ClassTag) : ICfg, IGotClassTag
    {
        public int Size { get; set; }

        public CfgEncoder Encode() => new CfgEncoder().Add("n", Size);

        /// <summary>
        /// The key is not looked at: whichever tag arrives sets Size, and text that is no int sets
        /// it to 0.
        /// </summary>
        public void DecodeTag(string key, CfgData data) => Size = data.ToInt();
    }

    [TaggedTypes.Tag("circle")]
    private sealed record Circle() : Shape("circle");

    [TaggedTypes.Tag("square", allowMultiplePerList: false)]
    private sealed record Square() : Shape("square");

    /// <summary>
    /// Exists to claim the tag that Circle already has.
    /// </summary>
    [TaggedTypes.Tag("circle")]
    private sealed record Impostor() : Shape("circle");

    /// <summary>
    /// Passes each decoded tag to onTag, and the whole data to Whole if that is set. Exceptions
    /// from either go on to the decoder, which is how tests make decoding fail at a chosen point.
    /// </summary>
    private sealed class Probe(Action<string> onTag) : ICfgCustom
    {
        public Action<CfgData>? Whole { get; set; }

        public CfgEncoder? Encode() => null;

        public void DecodeTag(string key, CfgData data) => onTag(key);

        public void DecodeInternal(CfgData data) => Whole?.Invoke(data);
    }
}
