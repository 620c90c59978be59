namespace Endurance.RandomPlay;

/// <summary>The monkey with the developer panel.</summary>
internal sealed class Cheats : Monkey
{
    public override int FullCount => 40_000;

    protected override bool HasPanel => true;
}
