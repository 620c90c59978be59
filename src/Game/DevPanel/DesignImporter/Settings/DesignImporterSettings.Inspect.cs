using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

public sealed partial class DesignImporterSettings : IDUVO
{
    private readonly EnterExitContext _context = new();

    void IDUVO.Inspect()
    {
        using var context = _context.StartContext();
        if (!_context.IsAnyEntered) InspectSignIn();
        Line();
        if (FontLinks is not null)
        {
            "Fonts".DuvoLabel(60).Enter_Inspect(FontLinks).Nl();
            return;
        }

        "Fonts".DuvoLabel(60).Write();
        if (PageIcon.Create.Click("Choose fonts for the texts of a design").Nl()) FontLinks = new DesignFontLinks();
    }

    private void InspectSignIn()
    {
        if ("Authenticate".DuvoLabel().Click().Nl()) DesignImporterApi.OpenOauthUrl(this);

        var code = Access.ClientCode;
        var state = Access.State;
        "Client Code".DuvoLabel(90).Edit(ref code).Nl();
        "State".DuvoLabel(50).Edit(ref state).Nl();
        if (code != Access.ClientCode || state != Access.State)
        {
            Access.ClientCode = code;
            Access.State = state;
            StoreAccess();
        }

        ((Action)GenerateToken).Click().Nl();
        "Token: ".DuvoLabel(50).Write();
        (Access.Token == "" ? "none" : "********").DuvoLabel().Nl();
    }
}
