namespace Game.Audio;

/// <summary>Creates the audio sources of the sound and music services.</summary>
public interface IAudioToolFactory
{
    AudioTool Create(string nameBase);
}

/// <summary>Creates numbered audio sources as children of one object.</summary>
public sealed class AudioToolFactory : IAudioToolFactory
{
    private GameObject? _parent;
    private int _toolsCount;

    public AudioTool Create(string nameBase)
    {
        if (_parent.IsMissing()) _parent = World.Current.Root.AddChild(new GameObject("Audio"));
        var tool = _parent.AddChild(new AudioTool { Name = $"{nameBase} {_toolsCount}" });
        _toolsCount++;
        return tool;
    }
}
