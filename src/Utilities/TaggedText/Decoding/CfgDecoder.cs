/*
 * Walks through text made of tag|length|data| entries with one position that only moves forward.
 * GetNextTag reads up to a bar, then GetData reads the length and takes that many characters, so
 * data may itself hold bars; _expectingGetData enforces this order. The DecodeTagsFor methods run
 * the loop and hand each entry to a delegate or a target. DecodeTagsIgnoreErrors puts an
 * ErrorSeries into the shared DecodingState, where DecodeEntry and ReportDamage look for it, also
 * in decoders that run inside the outer one.
 */
using System.Globalization;

namespace Tarnwick.Utils;

/// <summary>Reads a tagged text, alternating strictly between a tag and its data.</summary>
public sealed class CfgDecoder(string? data)
{
    public const string ListElementTag = CfgEncoder.ListElementTag;

    private const int LongestError = 300;

    private readonly string _data = data ?? "";
    private int _position;
    /// <summary>
    /// True from the reading of a tag until GetData is called for it.
    /// </summary>
    private bool _expectingGetData;

    public CfgDecoder(CfgData data) : this(data.ToString()) { }

    public delegate void DecodeDelegate(string tag, CfgData data);

    public string? CurrentTag { get; set; }

    public bool GotData => _position < _data.Length;

    /// <summary>The next tag, or null at the end of the text.</summary>
    public string? GetNextTag()
    {
        if (!GotData) return null;

        RequireDataRead();
        _expectingGetData = true;
        var tag = ReadField();
        if (tag.Length == 0)
        {
            ReportDamage($"Tag was empty after [{CurrentTag}] tag. Position: {_position} Length: {_data.Length}  {_data}");
            throw new ArgumentException("Tag length was 0");
        }

        CurrentTag = tag;
        return tag;
    }

    public bool GotNextTag()
    {
        RequireDataRead();
        return GetNextTag() is not null;
    }

    public CfgData GetData()
    {
        if (!_expectingGetData) throw new ArgumentException("Was expecting Get Tag");

        _expectingGetData = false;
        try
        {
            // In "a|3|x|y|" the length 3 takes "x|y" from position 4, and the position moves to 8,
            // behind the closing bar.
            var length = int.Parse(ReadField(), CultureInfo.InvariantCulture);
            var text = _data.Substring(_position, length);
            _position += length + 1;
            return new CfgData(text);
        }
        catch (Exception)
        {
            ReportDamage($"Couldn't get next splitter section [{CurrentTag}] of {_data}");
            throw;
        }
    }

    /// <summary>The remaining tags; the caller reads each one's data before asking for the next.</summary>
    public IEnumerator<string> GetEnumerator()
    {
        while (GotNextTag()) yield return CurrentTag!;
    }

    public void DecodeTagsFor(DecodeDelegate decodeDelegate)
    {
        foreach (var tag in this) decodeDelegate(tag, GetData());
    }

    /// <summary>
    /// The target is passed by ref so that a struct is filled in place. An exception from DecodeTag
    /// leaves this loop, as the entries do not pass through DecodeEntry.
    /// </summary>
    public void DecodeTagsFor<T>(ref T target) where T : ICfg
    {
        foreach (var tag in this) target.DecodeTag(tag, GetData());
    }

    /// <summary>
    /// Each entry passes through DecodeEntry, so while errors are ignored a failing entry costs
    /// only itself. With a null target the text is not read at all.
    /// </summary>
    public T? DecodeTagsFor<T>(T? target) where T : class, ICfgDecode
    {
        if (target is null) Log.Warning("Decode Target is Null");
        else DecodeTagsFor((tag, entry) => DecodeEntry(target, tag, entry));
        return target;
    }

    /// <summary>Logs errors, also those of nested objects, and continues with the next entry.</summary>
    public void DecodeTagsIgnoreErrors<T>(T? target) where T : class, ICfg
    {
        var decoding = World.Local<DecodingState>();
        var isOutermost = decoding.IgnoredErrors is null;
        // A nested call finds the series of the outer call and adds to it; only the outermost call
        // ends the series.
        var errors = decoding.IgnoredErrors ??= new ErrorSeries();
        try
        {
            DecodeTagsFor(target);
        }
        catch (Exception exception)
        {
            // Reached when the text itself is damaged: GetNextTag and GetData throw outside
            // DecodeEntry, and the rest of this text is given up.
            errors.Add(Describe(exception));
        }

        if (!isOutermost) return;

        // The catch above takes every exception, so the state is reset after a failure too.
        decoding.IgnoredErrors = null;
        errors.Dispose();
    }

    private void DecodeEntry(ICfgDecode target, string tag, CfgData entry)
    {
        try
        {
            target.DecodeTag(tag, entry);
        }
        catch (Exception exception) when (World.Local<DecodingState>().IgnoredErrors is { } errors)
        {
            // Outside DecodeTagsIgnoreErrors the filter is false, and the exception goes on to the
            // caller.
            errors.Add(Describe(exception));
        }
    }

    private string Describe(Exception exception) =>
        $"{exception.GetType().Name} in [{CurrentTag}]: {exception.Message}".ToElipsisString(LongestError);

    private static void ReportDamage(string message)
    {
        // While errors are ignored, the exception that follows is logged instead.
        if (World.Local<DecodingState>().IgnoredErrors is null) Log.Error(message.ToElipsisString(LongestError));
    }

    private void RequireDataRead()
    {
        if (_expectingGetData) throw new ArgumentException("Was expecting Get Data");
    }

    /// <summary>
    /// Returns the text up to the next bar and moves behind that bar: "a|1|5|" read from 0 gives
    /// "a" and position 2. A field without a closing bar throws.
    /// </summary>
    private string ReadField()
    {
        var end = _data.IndexOf(CfgEncoder.Splitter, _position);
        if (end < 0) throw new ArgumentOutOfRangeException(null, $"No '{CfgEncoder.Splitter}' after position {_position}");

        var field = _data[_position..end];
        _position = end + 1;
        return field;
    }
}
