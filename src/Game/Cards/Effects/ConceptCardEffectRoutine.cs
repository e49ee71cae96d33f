/*
 * Plays a full-screen show for a card as a coroutine. The Play methods differ only in the prefab
 * path and in the step that fills the prefab's own component; EffectRoutine does the rest: it
 * loads the prefab, lays it on an overlay, fills it and waits until it is gone. Callers must run
 * the returned enumerator, since nothing happens before its first step.
 */
using System.Collections;
using static VIDA.Showing;

namespace VIDA;

/// <summary>The shows after a card has grown. Each lies on a canvas of its own and removes itself; its routine waits for that.</summary>
public static class ConceptCardEffectRoutine
{
    public const string LevelupPath = "UI/ConceptCardLevelup", AwakePath = "UI/ConceptCardLimitUp";
    public const string TrustMasterPath = "UI/ConceptCardTrustMaster", TrustMasterRewardPath = "UI/ConceptCardTrustMasterReward";
    public const string PowerUpPath = "UI/ConceptCardSkillPowerUp", MaxPowerUpPath = "UI/ConceptCardMaxPowerUp";

    public static IEnumerator PlayLevelup(ConceptCardData card) => EffectRoutine(LevelupPath, card);

    public static IEnumerator PlayAwake(ConceptCardData card) => EffectRoutine(AwakePath, card);

    public static IEnumerator PlayTrustMaster(ConceptCardData card) => EffectRoutine(TrustMasterPath, card);

    public static IEnumerator PlayTrustMasterReward(ConceptCardData card) =>
        EffectRoutine(TrustMasterRewardPath, card, show => show.Get<ConceptCardTrustMasterReward>()!.SetData(card));

    public static IEnumerator PlayGroupSkilPowerUp(ConceptCardData card, EffectAltData before) =>
        EffectRoutine(PowerUpPath, card, show => show.Get<ConceptCardSkillPowerUp>()!.SetData(card, before));

    public static IEnumerator PlayGroupSkilMaxPowerUp(ConceptCardData card, EffectAltData before) =>
        EffectRoutine(MaxPowerUpPath, card, show => show.Get<ConceptCardMaxPowerUp>()!.SetData(card, before));

    public static IEnumerator EffectRoutine(string path, ConceptCardData card, Action<GameObject>? fill = null)
    {
        var request = AssetManager.LoadAsync<GameObject>(path)!;
        while (!request.isDone) yield return null;
        // A failed load ends the routine without a show, so a caller that waits for it simply goes
        // on.
        if (request.asset is not GameObject template) yield break;
        var show = ConceptCardUtility.Overlay(template);
        show.InChildren<ConceptCardFace>()?.Show(card.Param);
        show.InChildren<ConceptCardIcon>()?.Setup(card);
        Rebind(show, card);
        // Runs after the common parts are filled and the card is bound, so it can build on them or
        // override them.
        fill?.Invoke(show);
        while (show != null) yield return null;
    }

    /// <summary>
    /// Must be noted before the card grows, because the values afterwards are read from the card
    /// itself.
    /// </summary>
    public readonly record struct EffectAltData(int prevAwakeCount, int prevLevel);
}
