using static Tarnwick.Inspect.duvo;

namespace Game.App.Saving;

public sealed partial class SaveService : IDUVO
{
    void IDUVO.Inspect()
    {
        "Can Save (Tutorial)".DuvoLabel().ToggleIcon(ref _tutorialCanSave).Nl();
        var method = Method;
        if ("Serialization".DuvoLabel().Edit_Enum(ref method).Nl()) Method = method;
        if (Method != SaveMethod.Json)
            "The next start reads the file again, without what is played from now on.".DuvoLabel().WriteWarning();

        if ("Save".DuvoLabel("Write the save now").Click().Nl()) ForceSave();
        if ("Load".DuvoLabel("Close the game without saving? The next start reads the save.").ClickConfirm("LoadSave").Nl()) QuitUnsaved();
        if ("Clear Progress".DuvoLabel("This will erase all progress.").ClickConfirm("ClearProgress").Nl()) ClearProgress();
    }

    // Not Load(): it replaces objects that other services still hold, so that later progress would not be saved.
    private void QuitUnsaved()
    {
        _progressInvalidated = true;
        World.Current.RequestQuit();
    }
}
