using System.Globalization;

namespace Tarnwick.Utils;

/// <summary>Captured states of objects, as tagged texts that can be opened, edited entry by entry, and written back.</summary>
public sealed partial class ICfgObjectExplorer : IGotCount
{
    public List<CfgState> states = [];

    /// <summary>The folder below the assets into which states are saved.</summary>
    public string fileFolderHolder = "STDEncodes";

    private static string TimeStamp => Clock.Now.ToString("G", CultureInfo.InvariantCulture);

    public int GetCount() => states.Count;

    /// <summary>Adds the state that a text file among the assets holds.</summary>
    public CfgState Load(object asset)
    {
        if (asset is TextAsset file) Log.Info($"Reading {file.Path}");

        var state = new CfgState { comment = TimeStamp };
        state.dataExplorer = new ICfgProperty(asset.GetNameForInspector(), new CfgData(TwFile.Load.TryLoadAsTextAsset(asset)));
        states.Add(state);
        return state;
    }

    /// <summary>A named tagged text with a free description.</summary>
    public sealed partial class CfgState : IGotName, IGotCount
    {
        public string comment = "";
        public ICfgProperty dataExplorer = new();

        public string NameForInspector { get => dataExplorer.tag; set => dataExplorer.tag = value; }

        public int GetCount() => dataExplorer.GetCount();

        /// <summary>Replaces the state by the present one of an object. The name stays.</summary>
        public void Capture(ICfg source) =>
            dataExplorer = new ICfgProperty(NameForInspector, source.Encode()?.CfgData ?? default);

        /// <summary>Writes the state, with all edits, into an object. Nothing is written while an edit is faulty.</summary>
        public void WriteTo(ICfg target)
        {
            if (dataExplorer.UpdateData()) target.Decode(dataExplorer.data);
        }

        /// <summary>Writes the state, with all edits, into a file. Nothing is written while an edit is faulty.</summary>
        public void SaveToAssets(string folder)
        {
            if (!dataExplorer.UpdateData()) return;

            TwFile.Save.ToAssets(folder, NameForInspector, dataExplorer.data.ToString() ?? "", asBytes: true);
        }
    }
}
