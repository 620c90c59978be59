using System.Collections;

namespace Tarnwick.Utils;

/// <summary>An object of every tagged subclass. Those that are missing are added when the list is read.</summary>
public partial class TaggedModulesList<T> : ICfg, IEnumerable<T> where T : class, IGotClassTag, ICfg
{
    private const string ModulesTag = "pgns";

    private List<T?> _modules = [];
    private bool _complete;

    public virtual List<T> Modules
    {
        get
        {
            if (_complete) return _modules!;

            _complete = true;
            _modules.RemoveAll(static module => module is null);
            foreach (var type in All.Types)
            {
                if (!_modules.ContainsInstanceOfType(type)) _modules.Add((T)Activator.CreateInstance(type)!);
            }

            OnAfterInitialize();
            return _modules!;
        }
    }

    private static TaggedTypes.DerrivedList All => TaggedTypes<T>.DerrivedList!;

    /// <summary>The module of exactly that class.</summary>
    public M? GetModule<M>() where M : class, T => Modules.Find(static module => module.GetType() == typeof(M)) as M;

    public virtual CfgEncoder Encode() => new CfgEncoder().Add(ModulesTag, Modules, All);

    public virtual void DecodeTag(string key, CfgData data)
    {
        if (key != ModulesTag) return;

        _complete = false;
        data.ToList(out _modules, All);
        _ = Modules;
    }

    public virtual IEnumerator<T> GetEnumerator() => Modules.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The list is complete: at its first reading, and after every decoding.</summary>
    protected virtual void OnAfterInitialize() { }
}
