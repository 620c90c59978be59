namespace Tarnwick.Lerp;

// Members that change a graphic or a group. Without one, CurrentValue returns the target, so they count as arrived.
public static partial class LinkedLerp
{
    /// <summary>Fades a whole group.</summary>
    /// <param name="disableInteractivityOnFade">The group takes the pointer only while it is opaque or fading in.</param>
    public sealed class CanvasGroupAlpha(Group? canvasGroup = null, float maxSpeed = 1, bool disableInteractivityOnFade = false)
        : BaseFloatLerp("Graphic Alpha", maxSpeed)
    {
        public Group? CanvasGroup { get; set; } = canvasGroup;

        public override float CurrentValue
        {
            get => CanvasGroup.IsMissing() ? TargetValue : CanvasGroup.Alpha;
            set
            {
                if (CanvasGroup.IsMissing()) return;

                if (disableInteractivityOnFade)
                {
                    var isInteractive = Mathf.Approximately(value, 1) || value > CanvasGroup.Alpha;
                    CanvasGroup.BlocksPointer = isInteractive;
                    CanvasGroup.Interactable = isInteractive;
                }

                CanvasGroup.Alpha = value;
            }
        }
    }

    /// <summary>Fades a graphic without changing its colour.</summary>
    public sealed partial class GraphicAlpha(Graphic? graphic = null) : BaseFloatLerp("Graphic Alpha", 1), ICfgCustom
    {
        /// <summary>Sets alpha to 0 when a graphic or settings are assigned before the first pass, so that it fades in.</summary>
        public bool SetZeroOnStart { get; set; } = true;

        public Graphic? Graphic
        {
            get;
            set
            {
                field = value;
                if (TryHide()) DefaultSet = true;
            }
        } = graphic;

        public override float CurrentValue { get => Graphic.IsMissing() ? TargetValue : Graphic.Alpha; set => Graphic.TrySetAlpha(value); }

        public override CfgEncoder Encode() => new CfgEncoder().Add("bb", base.Encode()).Add_Bool("zero", SetZeroOnStart);

        public override void DecodeTag(string key, CfgData data)
        {
            if (key == "bb") data.ToDelegate(base.DecodeTag);
            else if (key == "zero") SetZeroOnStart = data.ToBool();
            else base.DecodeTag(key, data);
        }

        public void DecodeInternal(CfgData data)
        {
            this.DecodeTagsFrom(data);
            TryHide();
        }

        private bool TryHide() => SetZeroOnStart && !DefaultSet && Graphic.TrySetAlpha(0);
    }

    /// <summary>Tints a graphic, its alpha included.</summary>
    public sealed class GraphicColor(Graphic? graphic = null) : BaseColorLerp("Graphic Color", 1)
    {
        public Graphic? Graphic { get; set; } = graphic;

        public override Color CurrentValue
        {
            get => Graphic.IsMissing() ? TargetValue : Graphic.Color;
            set => Graphic.TrySetColor_RGBA(value);
        }
    }
}
