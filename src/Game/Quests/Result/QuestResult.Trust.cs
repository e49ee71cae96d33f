/*
 * Shows how the battle raised the trust of the units' main cards; AddExp runs it after the
 * experience. StartTrust pairs each unit from before the battle with its present state and makes a
 * TrustAnimWork for it. The works then move together: they open, count up, and those that grew
 * play their animation. Cards that have newly become full are shown last, one after the other,
 * each with its reward.
 */
using System.Collections;
using static VIDA.ConceptCardEffectRoutine;

namespace VIDA;

// Cards come to like whom they fight with.
public partial class QuestResult
{
    private const string CardSound = "PLAY_SE_CONCEPTCARD_OPEN", TrustSound = "PLAY_SE_TRUST_UP", FullTrustSound = "PLAY_SE_TRUSTMASTER";
    private const int TrustPauses = 10, PausesBeforeSkip = 2;
    private const float TrustPause = 0.1f, TrustCountTime = 0.1f;

    /// <summary>Shows the main cards of those who fought, and what trust the battle brought. Whoever trusts fully has a present.</summary>
    protected IEnumerator RecvTrustAnimation()
    {
        if (!mUnits.Exists(static unit => unit.MainConceptCard is not null)) yield break;
        yield return RestBeforeTrust();
        // Units and rows are paired by position, up to the end of the shorter list. OfType drops
        // the nulls of units that have nothing to show.
        List<TrustAnimWork> works = [.. mUnits.Zip(mUnitListItems, StartTrust).OfType<TrustAnimWork>()];
        works.ForEach(static work => work.Open());
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, CardSound);
        yield return null;
        works.ForEach(static work => work.cardIcon.ShowAnimationAfter());
        yield return RestBeforeTrust();
        for (float time = 0; time < TrustCountTime;)
        {
            time += Clock.Delta;
            // Capped at 1, so the last step shows the exact final trust: two frames of 0.06 make
            // 0.12, which counts as 1.
            foreach (var work in works) work.Count(Math.Min(time / TrustCountTime, 1));
            yield return null;
        }

        // The cards without growth have to go first, because the sounds and the list of full cards
        // below are taken from what is left.
        works.RemoveAll(static work => !work.HasGrown);
        works.ForEach(static work => work.cardIcon.StartTrustUpAnimation());
        var full = works.FindAll(static work => work.IsNewlyFull);
        // One sound for all cards together; a single full card is enough for the greater one.
        if (works.Count > 0) FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, full.Count > 0 ? FullTrustSound : TrustSound);
        foreach (var work in full)
        {
            yield return WaitFor.Seconds(1);
            yield return PlayTrustMaster(work.After);
            yield return PlayTrustMasterReward(work.After);
        }
    }

    private IEnumerator RestBeforeTrust()
    {
        // Ten pauses of 0.1 make a second. Skipping is checked before each pause, so it ends the
        // rest after two of them, or at once if more have passed.
        for (int i = 0; i < TrustPauses && !(mResultSkipElement && i >= PausesBeforeSkip); i++) yield return WaitFor.Seconds(TrustPause);
    }

    /// <summary>The player's own card takes over what the unit's copy of it has learnt.</summary>
    private TrustAnimWork? StartTrust(UnitData before, GameObject row)
    {
        if (before.MainConceptCard is null || row.InChildren<ConceptCardIconBattleResult>(inactive: true) is not { } icon) return null;
        bool isLent = mCurrentQuest?.type == QuestTypes.GuildRaid && SceneBattle.Instance.OrNull()?.Battle is { IsForcedParty: true };
        // In a guild raid with a forced party the unit is not looked up among the player's but
        // stands for both states, so its trust shows no growth.
        if ((isLent ? before : Hub.Player.FindUnitDataByUniqueID(before.UniqueID)) is not { MainConceptCard: { } worn } after) return null;
        // The player's list may hold another object for the same card. It gets the new trust and
        // takes the slot, so that list and unit share one card afterwards.
        if (Hub.Player.FindConceptCardByUniqueID(worn.UniqueID) is { } own && own != worn)
        {
            own.SetTrust(worn.Trust);
            own.SetBonus(worn.TrustBonus);
            after.SetConceptCardMainSlot(own);
        }
        return new TrustAnimWork(before, after, icon);
    }

    /// <summary>
    /// One unit's card before and after. StartTrust makes it only when both units have a main card,
    /// which Before and After rely on.
    /// </summary>
    private sealed record TrustAnimWork(UnitData beforeUnit, UnitData afterUnit, ConceptCardIconBattleResult cardIcon)
    {
        public ConceptCardData After => afterUnit.MainConceptCard!;
        public bool HasGrown => HasReward && After.Trust != Before.Trust;
        public bool IsNewlyFull => HasReward && After.TrustBonus != Before.TrustBonus;

        private ConceptCardData Before => beforeUnit.MainConceptCard!;
        private bool HasReward => After.GetReward() is not null;

        public void Open()
        {
            cardIcon.Setup(Before);
            cardIcon.ShowStartAnimation(HasGrown);
            Count(0);
        }

        public void Count(float part)
        {
            // The growth is cut to whole numbers: from 100 to 150, a part of 0.5 shows 125. Cards
            // without a reward show a text in place of a number.
            if (HasReward) cardIcon.SetTrustText(Before.Trust + (int)((After.Trust - Before.Trust) * part));
            else cardIcon.SetNoRewardTrustText();
        }
    }
}
