namespace Game.Data.Tables;

/// <summary>Reads a cell with several values, separated by ";".</summary>
public static class CsvQuestValueParser
{
    /// <summary>The values as the text of a JSON array: "2; 5" gives "[2,5]".</summary>
    public static string Parse(string text) => $"[{string.Concat(text.Where(letter => !char.IsWhiteSpace(letter))).Replace(';', ',')}]";
}
