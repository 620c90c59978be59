/*
 * Draws the graphic's page: material, shader, corners, sprite, look and modules. Controls edit
 * local copies, which are written back only on a change. The order matters, because a material or
 * shader picked at the top decides which controls and warnings the later sections show in the same
 * pass.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.SpecialEffects;

public sealed partial class RoundedGraphic : IDUVO
{
    private CollectionInspectorMeta ModulesMeta => field ??= new("Modules");

    void IDUVO.Inspect()
    {
        FullWindow.DocumentationClickOpen("Its shader draws boxes, outlines, shadows and glows from the radii of the corners.");
        "About Rounded Graphic".DuvoLabel().Nl();
        InspectMaterial();
        InspectShader();
        InspectCorners();
        if (!Material.Has(RoundedShaderTags.Hide)) InspectSprite();
        InspectLook();
        // Must come before the list, since the modules drawn by it find their graphic only through
        // this property.
        RoundedButtonModuleBase.Inspected = this;
        ModulesMeta.Edit_List(_modules, RoundedButtonModuleBase.All).Nl();
    }

    // Graphics that share a material also share its shader and softness.
    private void InspectMaterial()
    {
        var materials = RoundedShaderTags.PixelPerfectUi.GetTaggedMaterialsFromAssets();
        // The index is -1 when the current material isn't among the tagged ones, so the list is
        // indexed only after a pick.
        var index = materials.IndexOf(Material!);
        if ("Material".DuvoLabel(90).Select_Index(ref index, materials.ConvertAll(NameOf), showIndex: true).Nl())
            Material = materials[index];
        if ($"Create Instance of {NameOf(Material!)}".DuvoLabel("A copy for this graphic alone").Click().Nl())
            Material = new Material(Material!) { Name = $"Instanced material of {Name}" };

        static string NameOf(Material material) => material.Name.Split('/')[^1];
    }

    private void InspectShader()
    {
        List<Shader> shaders = [.. CompatibleShaders];
        var index = shaders.IndexOf(Material!.Shader);
        // CompatibleShaders admits only names that start with ShaderFolder, so the prefix can be
        // cut off without a check: the folder followed by "Box" is listed as "Box".
        if ("Shader".DuvoLabel(90).Select_Index(ref index, shaders.ConvertAll(shader => shader.Name[ShaderFolder.Length..])).Nl())
            Material.Shader = shaders[index];
        if (!Material.Has(RoundedShaderTags.PixelPerfectUi))
            $"{Material.Shader} doesn't have {RoundedShaderTags.PixelPerfectUi.GetReadOnlyName()} tag".DuvoLabel().WriteWarning();
        var softness = Material.GetFloat(EDGE_SOFTNESS_FLOAT);
        if (Material.HasProperty(EDGE_SOFTNESS_FLOAT) && "Softness".DuvoLabel(90).Edit_01(ref softness).Nl())
            Material.SetFloat(EDGE_SOFTNESS_FLOAT, softness);
        if (Material.Has(ShaderTags.ShaderTip)) Material.Get(ShaderTags.ShaderTip).DuvoLabel("Tip from shader tag").WriteHint();
    }

    private void InspectCorners()
    {
        var isLinked = LinkedCorners;
        if ("Linked".DuvoLabel(90).ToggleIcon(ref isLinked).Nl()) LinkedCorners = isLinked;
        // Linked corners share a single stored radius, which any corner would read and write, so
        // one slider is enough.
        foreach (var corner in isLinked ? [Corner.Down_Left] : Enum.GetValues<Corner>())
        {
            var radius = this[corner];
            var name = isLinked ? "Courners" : corner.ToString();
            // MaxCourner is 0 when the shorter side is under 2 units. The lower bound of 1 keeps
            // the slider's range from collapsing.
            if (name.DuvoLabel(90).Edit(ref radius, 0, Math.Max(1, MaxCourner)).Nl()) this[corner] = radius;
        }

        // Looks for the tag that contradicts the current state. A shader that declares neither
        // kind of corners gets no warning. The button goes through the LinkedCorners setter, which
        // also updates the shader keyword and gives every corner the radius of the first.
        var asked = isLinked ? RoundedShaderTags.UnlinkedCourners : RoundedShaderTags.LinkedCourners;
        if (!Material.Has(asked)) return;

        $"The shader needs {asked.GetReadOnlyName()} corners".DuvoLabel().WriteWarning();
        if ("FIX".DuvoLabel().Click().Nl()) LinkedCorners = !isLinked;
    }

    private void InspectSprite()
    {
        var sprite = Sprite;
        // The shader's tag names the field, with "Sprite" as the label when it has none.
        if (Material!.Get(RoundedShaderTags.SpriteRole, "Sprite").DuvoLabel().Edit(ref sprite).Nl()) Sprite = sprite;
        if (Sprite is not null && "Set Native Size".DuvoLabel().Click().Nl()) Place = Place with { Size = SpriteRect.Size };
    }

    private void InspectLook()
    {
        var color = Color;
        if (Edit(ref color).Nl()) Color = color;
        var feeds = FeedPositionData;
        if ("Position Data".DuvoLabel().ToggleIcon(ref feeds)) FeedPositionData = feeds;
        var position = PositionData;
        if (feeds && Edit_Enum(ref position)) PositionData = position;
        Nl();
        var fade = FadeOutUvPosition;
        // Uses the locals edited just above, so the fade rectangle appears in the same pass in
        // which its mode is chosen.
        var fades = feeds && position == PositionDataType.FadeOutPosition;
        if (fades && "Fade out at".DuvoLabel().Edit(ref fade).Nl()) FadeOutUvPosition = fade;
        var isMaskable = Maskable;
        if ("Maskable".DuvoLabel().ToggleIcon(ref isMaskable).Nl()) Maskable = isMaskable;
        var catches = CatchesPointer;
        if ("Raycast Target".DuvoLabel().ToggleIcon(ref catches).Nl()) CatchesPointer = catches;
    }
}
