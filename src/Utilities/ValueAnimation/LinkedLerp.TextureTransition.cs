/*
 * Cross-fades the textures of a material with a short queue and a portion that runs from 0 to 1.
 * Setting TargetTexture leads to Request, which starts a blend, turns it round or fills the
 * waiting place. As the lerp raises CurrentValue towards TargetValue, the setter calls EndBlend at
 * each whole 1, which moves up the queue and the texture inputs. Queue, inputs and _portion
 * describe one state and have to change together. The atlased kind adds a rectangle per texture by
 * overriding Current, Next and RemovePreviousTexture.
 */
namespace Tarnwick.Lerp;

public static partial class LinkedLerp
{
    /// <summary>
    /// Blends a material from one texture to the next. A texture that is requested meanwhile waits for the end of the blend.
    /// </summary>
    public abstract partial class BaseMaterialTextureTransition() : BaseFloatLerp("Texture Transition", 1), ICfgCustom
    {
        private const string OnStartTag = "onStart";
        private const string ClearTag = "clear";
        /// <summary>
        /// Indexes 0 and 1 belong to the running blend; index 2 is the only waiting place.
        /// </summary>
        private const int MostTextures = 3;

        // The texture that fades out, the one that fades in, and the one after that.
        private readonly List<Texture?> _targetTextures = [];
        private float _portion;
        private OnStart _onStart;

        /// <summary>What decoding does to the textures.</summary>
        public enum OnStart { Nothing, ClearTexture, LoadCurrent }

        /// <summary>The blends that are left. It follows from the requests and cannot be written.</summary>
        public override float TargetValue { get => Math.Max(0, _targetTextures.Count - 1); set { } }

        /// <summary>How far the running blend is. The next one takes over what goes beyond its end.</summary>
        public override float CurrentValue
        {
            get => _portion;
            set
            {
                // With A, B and C queued, a value of 1.25 ends the blend to B, makes C the next
                // texture and leaves 0.25 for it. TargetValue counts in the same unit: with three
                // queued and a portion of 0.5 it is 2, so 1.5 blends are left.
                for (_portion = value; _portion >= 1; _portion--) EndBlend();
                // Comes after the loop, so that the portion written belongs to the textures that
                // EndBlend has just moved.
                if (Material is { } material) Inputs.TransitionPortion.SetOn(material, _portion);
            }
        }

        /// <summary>The last texture that was requested.</summary>
        public virtual Texture? TargetTexture
        {
            get => _targetTextures.TryGetLast();
            set
            {
                // Null, or a request while there is no material, is dropped and not kept for
                // later.
                if (value is not null && Material is not null) Request(value);
            }
        }

        protected override bool HasArrived => _targetTextures.Count < 2;

        protected abstract Material? Material { get; }

        protected virtual Texture? Current { get => Read(Inputs.CurrentTexture); set => Write(Inputs.CurrentTexture, value); }

        protected virtual Texture? Next { get => Read(Inputs.NextTexture); set => Write(Inputs.NextTexture, value); }

        private protected static SharedInputs Inputs => World.Local<SharedInputs>();

        public override CfgEncoder Encode() =>
            new CfgEncoder().Add(BaseTag, base.Encode()).Add_IfNotZero(OnStartTag, (int)_onStart);

        public override void DecodeTag(string key, CfgData data)
        {
            if (key == BaseTag) data.ToDelegate(base.DecodeTag);
            if (key == OnStartTag) _onStart = (OnStart)data.ToInt();
            // The presence of this tag is enough, whatever its data. Encode does not write it, but
            // stores the setting as a number under the other tag.
            if (key == ClearTag) _onStart = OnStart.ClearTexture;
        }

        public void DecodeInternal(CfgData data)
        {
            // Encode leaves out Nothing because it is 0. Without this reset, data that lacks the
            // tag would keep the earlier setting.
            _onStart = OnStart.Nothing;
            this.DecodeTagsFrom(data);
            if (_onStart != OnStart.ClearTexture) return;

            Current = null;
            Next = null;
            _targetTextures.Clear();
        }

        /// <summary>
        /// Keeps the first maxCountLeft entries and tells whether any were removed: three entries
        /// with a limit of 2 lose the last one. A null list has nothing to remove.
        /// </summary>
        protected static bool TryRemoveTill<T>(List<T>? list, int maxCountLeft)
        {
            if (list is null || list.Count <= maxCountLeft) return false;

            list.RemoveRange(maxCountLeft, list.Count - maxCountLeft);
            return true;
        }

        protected virtual void RemovePreviousTexture() => _targetTextures.RemoveAt(0);

        private protected Texture? PreviousTexture => _targetTextures.TryGet(0);

        private Texture? Read(ShaderProperty.TextureValue input) => Material is { } material ? input.Get(material) : null;

        private void Write(ShaderProperty.TextureValue input, Texture? texture)
        {
            if (Material is { } material) input.SetOn(material, texture);
        }

        private void EndBlend()
        {
            if (_targetTextures.Count < 2) return;

            RemovePreviousTexture();
            // The texture that has just faded in moves to the first input. If none follows, the
            // second input keeps it too, so both hold the same texture.
            Current = _targetTextures[0];
            if (_targetTextures.Count > 1) Next = _targetTextures[1];
        }

        /// <summary>
        /// While A blends to B, a request for C waits; one for D then takes its place, and C is
        /// never shown. A request for B empties the waiting place, and one for A turns the blend
        /// round.
        /// </summary>
        private void Request(Texture texture)
        {
            if (_targetTextures.Count == 0)
            {
                // A null entry takes the place of the texture that fades out, so the first request
                // lands at index 1 and blends in like a later one.
                _targetTextures.Add(null);
                Current = null;
            }

            if (_targetTextures[0] == texture)
            {
                GoBack();
            }
            else if (_targetTextures.Count == 1)
            {
                _targetTextures.Add(texture);
                Next = texture;
            }
            else if (_targetTextures[1] == texture)
            {
                TryRemoveTill(_targetTextures, MostTextures - 1);
            }
            else
            {
                _targetTextures.ForceSet(MostTextures - 1, texture);
            }
        }

        /// <summary>
        /// A blend from A to B at 0.3 becomes one from B to A at 0.7. That is the same mixture, so
        /// the picture does not jump. With a single texture there is nothing to turn.
        /// </summary>
        private void GoBack()
        {
            // If the blend has not begun, its target is removed.
            TryRemoveTill(_targetTextures, _portion > 0 ? MostTextures - 1 : 1);
            if (_targetTextures.Count < 2) return;

            // A waiting texture has to be gone by now, or reversing would put it in front.
            _targetTextures.Reverse();
            Current = _targetTextures[0];
            Next = _targetTextures[1];
            CurrentValue = 1 - _portion;
        }

        /// <summary>The inputs that every cross-fading shader declares.</summary>
        private protected sealed class SharedInputs
        {
            public ShaderProperty.TextureValue CurrentTexture { get; } = new("_MainTex_Current");

            public ShaderProperty.TextureValue NextTexture { get; } = new("_Next_MainTex");

            public ShaderProperty.FloatValue TransitionPortion { get; } = new("_Transition");
        }
    }

    /// <summary>A blend between parts of textures.</summary>
    public abstract class BaseMaterialAtlasedTextureTransition : BaseMaterialTextureTransition
    {
        private static readonly Rect Whole = new(0, 0, 1, 1);

        private readonly Dictionary<Texture, Rect> _offsets = [];

        public override Texture? TargetTexture
        {
            get => base.TargetTexture;
            set
            {
                // Forgets an earlier rectangle, so a request made this way means the whole
                // texture.
                NullOffset(value);
                base.TargetTexture = value;
            }
        }

        protected override Texture? Current
        {
            get => base.Current;
            set
            {
                base.Current = value;
                // The rectangle has to follow its texture into the same input. GetRect returns the
                // whole area for null or for a texture without an entry.
                Inputs.CurrentTexture.Set(Material, GetRect(value));
            }
        }

        protected override Texture? Next
        {
            get => base.Next;
            set
            {
                base.Next = value;
                Inputs.NextTexture.Set(Material, GetRect(value));
            }
        }

        /// <summary>Requests a part of a texture, in texture coordinates.</summary>
        public void SetTarget(Texture? tex, Rect rectangle)
        {
            if (tex is null) return;

            // Before the request, which may show the texture at once.
            _offsets[tex] = rectangle;
            // Uses the setter of the base, since the one in this class would remove the rectangle
            // that was just stored.
            base.TargetTexture = tex;
        }

        public Rect GetRect(Texture? tex) => tex is not null && _offsets.TryGetValue(tex, out var rectangle) ? rectangle : Whole;

        protected void NullOffset(Texture? tex)
        {
            if (tex is not null) _offsets.Remove(tex);
        }

        protected override void RemovePreviousTexture()
        {
            // Has to come first: PreviousTexture reads index 0, where the following texture stands
            // after the removal.
            NullOffset(PreviousTexture);
            base.RemovePreviousTexture();
        }
    }
}
