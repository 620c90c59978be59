namespace Tarnwick.Lerp;

/// <summary>Values that are animated as a group: the slowest moves at its speed limit and all arrive in the same frame.</summary>
public static partial class LinkedLerp
{
    private const string BaseTag = "b";

    /// <summary>How a value's speed limit and its group affect each other.</summary>
    public enum LerpSpeedMode
    {
        /// <summary>Moves with the group, and slows the group down to its own speed limit.</summary>
        SpeedThreshold,

        /// <summary>Moves with the group, however fast that is.</summary>
        Unlimited,

        LerpDisabled,

        /// <summary>Moves at its own speed, and still slows the group down.</summary>
        UnlinkedSpeed,
    }

    /// <summary>A member of a group, with a speed limit and a remaining distance.</summary>
    public abstract partial class BaseLerp(string name, float maxSpeed) : ICfg, ILinkedLerping, IGotReadOnlyName
    {
        public LerpSpeedMode LerpMode { get; set; }

        /// <summary>In the value's own units per second; degrees for rotations.</summary>
        public float SpeedLimit { get; set; } = maxSpeed;

        public virtual bool Enabled => LerpMode != LerpSpeedMode.LerpDisabled;

        public bool UsingLinkedThreshold => LerpMode == LerpSpeedMode.SpeedThreshold;

        /// <summary>Whether the value has been written at least once.</summary>
        protected bool DefaultSet { get; set; }

        /// <summary>The remaining distance in the value's own units.</summary>
        protected abstract float Distance { get; }

        public virtual string GetReadOnlyName() => name;

        public void Portion(LerpData ld)
        {
            if (Enabled && LerpMode != LerpSpeedMode.Unlimited) ld.AddPortion(OwnPortion(ld), this);
        }

        public void Lerp(LerpData ld, bool canSkipLerp = false)
        {
            if (!Enabled) return;

            var portion = LerpMode == LerpSpeedMode.UnlinkedSpeed && !canSkipLerp ? OwnPortion(ld) : ld.Portion(canSkipLerp);
            if (LerpInternal(Mathf.Clamp01(portion)) || !DefaultSet) ld.ChangeVersion++;
            DefaultSet = true;
        }

        public virtual CfgEncoder Encode()
        {
            var encoder = new CfgEncoder().Add("lm", (int)LerpMode);
            return UsingLinkedThreshold ? encoder.Add("sp", SpeedLimit) : encoder;
        }

        public virtual void DecodeTag(string key, CfgData data)
        {
            if (key == "sp") SpeedLimit = data.ToFloat();
            if (key == "lm") LerpMode = (LerpSpeedMode)data.ToInt();
        }

        /// <summary>Covers that fraction of the remaining distance. Returns false when the value was already at its target.</summary>
        protected abstract bool LerpInternal(float linkedPortion);

        private float OwnPortion(LerpData ld) => LerpUtils.SpeedToPortion(SpeedLimit, Distance, ld.UnscaledTime);
    }

    /// <summary>A member with a current value and a target.</summary>
    public abstract class BaseLerpGeneric<T>(string name, float maxSpeed) : BaseLerp(name, maxSpeed) where T : struct
    {
        public virtual T TargetValue { get; set; }

        public virtual T CurrentValue { get; set; }

        /// <summary>Sets the value without animation.</summary>
        public T TargetAndCurrentValue
        {
            set
            {
                TargetValue = value;
                CurrentValue = value;
            }
        }

        protected abstract bool HasArrived { get; }

        /// <summary>Whether the first pass writes the value even when it is at its target.</summary>
        protected virtual bool WritesFirstValue => true;

        public void Portion(LerpData ld, T targetValue)
        {
            TargetValue = targetValue;
            Portion(ld);
        }

        protected abstract T Step(float portion);

        protected override bool LerpInternal(float linkedPortion)
        {
            if (HasArrived && (DefaultSet || !WritesFirstValue)) return false;

            CurrentValue = Step(linkedPortion);
            return true;
        }
    }
}
