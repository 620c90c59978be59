namespace Tarnwick.Utils;

/// <summary>Small detectors kept as fields: did the value change, is this a new frame, has enough time passed.</summary>
public static partial class Gate
{
    /// <summary>The base of all gates. Setting <see cref="ValueIsDefined"/> to false resets a gate.</summary>
    public abstract class GateBase
    {
        public bool ValueIsDefined { get; set; }
    }

    /// <summary>Lets the first caller in each frame pass.</summary>
    public sealed class Frame : GateBase
    {
        private int _frameIndex;

        public bool DoneThisFrame
        {
            get => ValueIsDefined && _frameIndex == Time.FrameCount;
            set
            {
                ValueIsDefined = true;
                _frameIndex = value ? Time.FrameCount : Time.FrameCount - 1;
            }
        }

        public bool TryEnter()
        {
            if (DoneThisFrame) return false;

            DoneThisFrame = true;
            return true;
        }

        public bool TryEnter(out bool wasInitialized)
        {
            wasInitialized = ValueIsDefined;
            return TryEnter();
        }
    }

    /// <summary>A dirty flag that counts the changes since it was last cleared. Starts dirty.</summary>
    public sealed class DirtyVersion
    {
        private int _dataVersion;

        public int Version { get; private set; } = -1;

        public bool IsDirty
        {
            get => _dataVersion != Version;
            set
            {
                if (value) _dataVersion++;
                else Version = _dataVersion;
            }
        }

        public bool TryClear(int versionDifference = 1)
        {
            if (_dataVersion - Version < versionDifference) return false;

            IsDirty = false;
            return true;
        }
    }
}
