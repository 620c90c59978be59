namespace Game.Ui.Stack;

public sealed partial class ViewService : IOxaCheatPage
{
    void IOxaCheatPage.InspectCheats()
    {
        if (AnyHardDelayTokensActive) WarnOfDelay("Hard", _hardDelayTokens);
        else if (AnySoftDelayTokensActive) WarnOfDelay("Soft", _softDelayTokens);
    }

    private static void WarnOfDelay(string kind, List<IDisposableToken> tokens)
    {
        var text = tokens.Count > 0
            ? $"{tokens.Count} {kind} Delay Tokens: (1) {tokens[0].GetNameForInspector()}"
            : $"{kind} Delaying (No Tokens)";
        text.DuvoLabel().WriteWarning();
    }
}
