/*
 * Gathers the effects of interface, summoning and battle and renders their takes in parallel.
 */
using Art.Sound.Mixing;

namespace Art.Sound.Effects;

internal static class EffectList
{
    public static IEnumerable<Effect> All => [.. InterfaceSounds.All, .. SummonSounds.All, .. BattleSounds.All];

    /// <summary>
    /// Order is kept, so take 0 comes first under its name, as Cues relies on.
    /// </summary>
    public static IEnumerable<(string Name, Stereo Sound)> Render() =>
        All.SelectMany(static effect => Enumerable.Range(0, effect.Takes).Select(take => (effect, take))).AsParallel().AsOrdered()
            .Select(static one => (one.effect.Name, one.effect.Render(one.take)));
}
