namespace Game.Audio;

/// <summary>Gives the sound and music players their sources.</summary>
public interface IAudioToolFactory
{
    AudioTool Create(string nameBase);
}

/// <summary>Makes the game's audio sources, numbered, under one object.</summary>
public sealed class AudioToolFactory : IAudioToolFactory
{
    private GameObject? _parent;
    private int _toolsCount;

    public AudioTool Create(string nameBase)
    {
        if (_parent.IsMissing()) _parent = World.Current.Root.AddChild(new GameObject("Audio"));
        return _parent.AddChild(new AudioTool { Name = $"{nameBase} {_toolsCount++}" });
    }
}
