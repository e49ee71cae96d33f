/*
 * Plays the growth of a card as separate shows, each of which calls back when it is over so that
 * the caller can chain them. SetupLevelupAnimation must run first, while the card still has its
 * old exp and trust, and the start methods then run on the grown card. They share the noted end
 * points and the amounts that SetParam stored, from which they work out what the card was like
 * before.
 */
using System.Collections;
using static VIDA.Showing;

namespace VIDA;

// What is shown after the server has agreed. The end points are noted before the request; each show ends at once if it has nothing to tell.
public partial class ConceptCardDetailLevel
{
    public float mMixEffectAnimTime = 1;
    public Animator? mTrustUpAnimator;

    /// <summary>The template that tells of a leader skill that has become usable.</summary>
    public GameObject? LeaderSkillPopup;

    private int mExpStart, mExpEnd, mTrustStart, mTrustEnd;
    private GameObject? mPopupLeaderSkillOpen;

    public void SetupLevelupAnimation(int addExp, int addTrust)
    {
        // Trust can fill one CardTrustMax per awakening and one more. With 100 as CardTrustMax, 1
        // awakening and 1 to come, the ceiling is 300, so 180 plus 150 ends at 300, not 330.
        int ceiling = FixRules.CardTrustMax * (Math.Min(Card.AwakeCount + mAddAwakeCount, Card.AwakeCountCap) + 1);
        (mExpStart, mExpEnd) = (Card.Exp, Card.Exp + addExp);
        (mTrustStart, mTrustEnd) = (Math.Min(Card.Trust, ceiling), Math.Min(Card.Trust + addTrust, ceiling));
    }

    public void StartLevelupAnimation(Action cb)
    {
        (mAddExp, mEnhance) = (0, false);
        // Limited here and not in the setup, since an awakening may have raised CurrentLvCap in
        // between.
        mExpEnd = Math.Min(mExpEnd, MasterNow.GetConceptCardLevelExp(Card.Rarity, Card.CurrentLvCap));
        Play(cb, LevelupUpdate());
    }

    public void StartAwakeAnimation(Action cb) => Play(cb, mAddAwakeLv > 0 ? ConceptCardEffectRoutine.PlayAwake(Card) : null);

    public void StartTrustMasterAnimation(Action cb)
    {
        // The show needs a full CardTrustMax to be reached. At 100 each, going from 180 to 230
        // moves from 1 to 2 and can play; 110 to 190 stays at 1 and does not.
        if (Card.GetReward() == null || Card.TrustBonusCount == 0 || mTrustEnd / FixRules.CardTrustMax <= mTrustStart / FixRules.CardTrustMax) Play(cb);
        else Play(cb, ConceptCardEffectRoutine.PlayTrustMaster(Card), ConceptCardEffectRoutine.PlayTrustMasterReward(Card));
    }

    public void StartGroupSkillPowerUpAnimation(Action cb)
    {
        RefreshAwakeIcons(false);
        // The card has its new count already, so the old one is found by taking the added steps
        // off again.
        Play(cb, mAddAwakeLv > 0 ? ConceptCardEffectRoutine.PlayGroupSkilPowerUp(Card, new(Card.AwakeCount - mAddAwakeCount, LevelAt(mExpStart))) : null);
    }

    public void StartGroupSkillMaxPowerUpAnimation(Action cb)
    {
        bool hasJustRipened = (LevelAt(mExpStart) != LevelAt(mExpEnd) || mAddAwakeCount >= 1) && Card.AwakeCount == Card.AwakeCountCap && Card.Lv == Card.LvCap;

        // What an awakening brought has been told already.
        var before = new ConceptCardEffectRoutine.EffectAltData(Card.AwakeCount, mAddAwakeLv >= 1 ? Card.Lv : LevelAt(mExpStart));
        if (hasJustRipened) Play(cb, ConceptCardEffectRoutine.PlayGroupSkilMaxPowerUp(Card, before), TellLeaderSkill());
        else Play(cb);
    }

    protected override void OnDestroy() => GameUtility.DestroyGameObject(mPopupLeaderSkillOpen);

    private int LevelAt(int exp) => MasterNow.CalcConceptCardLevel(Card.Rarity, exp, Card.CurrentLvCap);

    private void Play(Action then, params IEnumerator?[] shows)
    {
        StartTask(InTurn());

        IEnumerator InTurn()
        {
            // Null entries are dropped, and the callback runs even with nothing to play, so a
            // chain of shows does not stall.
            foreach (var show in shows.OfType<IEnumerator>()) yield return show;
            then();
        }
    }

    private IEnumerator LevelupUpdate()
    {
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, "PLAY_SE_GETEXP");
        for (float time = 0; time < mMixEffectAnimTime;)
        {
            // Capped at 1, so the last frame lands on the end values even when it overshoots the
            // time.
            float t = Math.Min((time += Clock.Delta) / mMixEffectAnimTime, 1);
            RefreshParam((int)float.Lerp(mExpStart, mExpEnd, t), (int)float.Lerp(mTrustStart, mTrustEnd, t), enhance: false);
            yield return null;
        }
        if (mTrustStart < mTrustEnd) mTrustUpAnimator.OrNull()?.Play("up");
        if (LevelAt(mExpStart) < LevelAt(mExpEnd)) yield return ConceptCardEffectRoutine.PlayLevelup(Card);
    }

    /// <summary>
    /// Being an iterator, it checks the card only when its turn comes, after the show before it,
    /// and it holds up the callback until the window is gone.
    /// </summary>
    private IEnumerator TellLeaderSkill()
    {
        if (!Card.LeaderSkillIsAvailable() || LeaderSkillPopup == null) yield break;
        mPopupLeaderSkillOpen = ConceptCardUtility.Overlay(LeaderSkillPopup);
        mPopupLeaderSkillOpen.Get<ConceptCardAbilityDetail>()!.SetData(ConceptCardUtility.CreateConceptCardSkillDatailData(Card.LeaderSkill)!);
        while (mPopupLeaderSkillOpen != null) yield return null;
    }
}
