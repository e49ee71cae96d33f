using Art.Sound.Mixing;

namespace Art.Sound.Effects;

internal static class EffectList
{
    public static IEnumerable<Effect> All => [.. InterfaceSounds.All, .. SummonSounds.All, .. BattleSounds.All];

    public static IEnumerable<(string Name, Stereo Sound)> Render() =>
        All.AsParallel().AsOrdered().Select(effect => (effect.Name, effect.Render()));
}
