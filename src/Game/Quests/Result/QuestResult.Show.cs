/*
 * Plays the result as coroutines. PlayAnimationAsync leads: it lights the stars if the missions
 * changed, then starts AddExp beside the turning of the finds, tells of units and unlocks, and
 * waits for mExpAnimationEnd before episodes and gifts. Ordeals, bosses of that kind and results
 * without a quest take a short way that gives everything at once. Both ways end by firing
 * PIN_OUT_END. mUnits, AcquiredUnitExp and mUnitListItems belong together by index.
 */
using System.Collections;

namespace VIDA;

// The show: stars, then experience beside the finds, then what all that unlocked.
public partial class QuestResult
{
    private const string StarSound = "SE_0508", CountSound = "SE_0507", LevelUpSound = "SE_0012";
    private const float OpeningTime = 1.2f;

    public Animator? MainAnimator;
    public string PreStarAnimationTrigger = "", PostStarAnimationTrigger = "";
    public float PreStarAnimationDelay, PostStarAnimationDelay;
    public string PreExpAnimationTrigger = "", PostExpAnimationTrigger = "";
    public float PreExpAnimationDelay, PostExpAnimationDelay;
    public string PreItemAnimationTrigger = "", PostItemAnimationTrigger = "";
    public float PreItemAnimationDelay, PostItemAnimationDelay;
    public string Star_TurnOnTrigger = "on", Star_KeepOffTrigger = "off", Star_ClearTrigger = "clear";
    public float Star_TriggerInterval = 1;
    public bool Star_SkipDarkStar;
    public string Treasure_TurnOnTrigger = "on";
    public float Treasure_TriggerInterval = 1;
    public string Unit_LevelUpTrigger = "levelup";

    /// <summary>Experience a second, unless that would take longer than the next value.</summary>
    public float ExpGainRate = 100;
    public float ExpGainTimeMax = 2;
    public float ResultSkipSpeedMul = 10;

    /// <summary>
    /// While true, experience and finds run ResultSkipSpeedMul times as fast and some pauses are
    /// cut. It is read anew each frame, so it also works midway.
    /// </summary>
    private bool mResultSkipElement;
    /// <summary>
    /// Joins the two coroutines: AddExp raises it and PlayAnimationAsync waits for it.
    /// </summary>
    private bool mExpAnimationEnd;
    /// <summary>
    /// True from the start, so the show goes on after the stars unless something has lowered it.
    /// </summary>
    private bool mContinueStarAnimation = true;

    public void TriggerAnimation(string trigger)
    {
        if (!string.IsNullOrEmpty(trigger)) MainAnimator.OrNull()?.SetTrigger(trigger);
    }

    public void SetExpAnimationEnd() => mExpAnimationEnd = true;

    public void OnStarKakuninButtonClick() => mContinueStarAnimation = true;

    protected virtual IEnumerator PlayAnimationAsync()
    {
        // Taken before Learn raises the levels, since ShowEpisodes needs those from before the
        // battle.
        int[] levels = [.. mUnits.Select(static unit => unit.Lv)];
        if (mResultData.StartBonusFlags != mResultData.Record.bonusFlags)
        {
            TriggerAnimation(PreStarAnimationTrigger);
            yield return WaitFor.Seconds(PreStarAnimationDelay);
            yield return ObjectiveAnimation();
            while (!mContinueStarAnimation) yield return null;
            yield return WaitFor.Seconds(PostStarAnimationDelay);
            TriggerAnimation(PostStarAnimationTrigger);
        }
        if (mCurrentQuest is null or { type: QuestTypes.Ordeal } or { IsGenAdvBoss: true })
        {
            // No counting here: each unit gets its whole experience in one step.
            for (int i = 0; i < mUnits.Count; i++) Learn(i, AcquiredUnitExp[i]);
            foreach (var found in mTreasureListItems) TurnOver(found);
            TriggerAnimation(PostItemAnimationTrigger); // which shows the ways out
            Fire(PIN_OUT_END);
            yield break;
        }

        GameUtility.SetGameObjectActive(ResultSkipButton, true);
        // Not awaited, so experience counts up while the finds are turned over.
        StartTask(AddExp());
        TriggerAnimation(PreItemAnimationTrigger);
        yield return WaitFor.Seconds(PreItemAnimationDelay);
        // In multiplayer the finds are not turned over once the number of challenges is above its
        // maximum.
        if (!mCurrentQuest.IsMulti || Hub.Player.ChallengeMultiNum <= Hub.Player.ChallengeMultiMax) yield return StartTreasureAnimation();
        yield return WaitFor.Seconds(PostItemAnimationDelay);
        TriggerAnimation(PostItemAnimationTrigger);
        yield return ShowFoundUnits();
        yield return ShowUnlocks();
        while (!mExpAnimationEnd) yield return null;
        ShowEpisodes(levels);
        yield return ShowGifts();
        RefreshAutoRepeatQuestBtn();
        GameUtility.SetGameObjectActive(ResultSkipButton, false);
        Fire(PIN_OUT_END);
    }

    protected virtual IEnumerator AddExp()
    {
        TriggerAnimation(PreExpAnimationTrigger);
        yield return WaitFor.Seconds(PreExpAnimationDelay);
        yield return RecvExpAnimation();
        yield return RecvTrustAnimation();
        // Raised before the closing delay, so the rest of the show need not wait for that.
        SetExpAnimationEnd();
        yield return WaitFor.Seconds(PostExpAnimationDelay);
        TriggerAnimation(PostExpAnimationTrigger);
    }

    protected virtual IEnumerator StartTreasureAnimation() => TreasureAnimation(mTreasureListItems);

    /// <summary>Turns the finds over, one after the other.</summary>
    protected virtual IEnumerator TreasureAnimation(List<GameObject> items)
    {
        float time = 0;
        bool opens = false;
        for (int next = 0; next < items.Count;)
        {
            yield return null;
            time += Clock.Delta;
            float interval = Treasure_TriggerInterval / (mResultSkipElement ? ResultSkipSpeedMul : 1);
            // One frame may turn several finds, and the time left over is kept: at an interval of
            // 0.1, a frame of 0.25 turns two and leaves 0.05.
            for (; next < items.Count && time >= interval; time -= interval, next++)
            {
                if (string.IsNullOrEmpty(Treasure_TurnOnTrigger)) continue;
                MySound.Instance.PlaySEOneShot(StarSound);
                // This operator evaluates its right side even when opens is already true; a
                // short-circuiting one would leave later finds unturned.
                opens |= TurnOver(items[next]);
            }
        }
        if (opens && !mResultSkipElement) yield return WaitFor.Seconds(OpeningTime);
    }

    /// <summary>Shows a find, and tells whether it is wrapped and has to be opened first.</summary>
    private bool TurnOver(GameObject item)
    {
        GameUtility.SetAnimatorTrigger(item, Treasure_TurnOnTrigger);
        if (item.OrNull()?.Get<ItemIcon>() is not { IsSecret: true } secret) return false;
        secret.ExchgSecretIcon();
        return true;
    }

    /// <summary>Lights the stars of missions, then remembers them.</summary>
    protected IEnumerator ObjectiveAnimation()
    {
        int achieved = mResultData.Record.bonusFlags, last = 0;
        for (int i = 0; i < mObjectiveStars.Count; i++)
        {
            bool lit = (achieved >> i & 1) != 0;
            // With Star_SkipDarkStar just the new stars play: from 0b001 to 0b101 that is the
            // third alone.
            if (Star_SkipDarkStar && (!lit || WasAchieved(i))) continue;
            if (!lit)
            {
                if (!string.IsNullOrEmpty(Star_KeepOffTrigger)) GameUtility.SetAnimatorTrigger(mObjectiveStars[i], Star_KeepOffTrigger);
                // Dark stars take no time, so the next one follows in the same frame.
                continue;
            }
            if (string.IsNullOrEmpty(Star_TurnOnTrigger)) continue;
            // MoveTo stands before the distance check, so the list scrolls for each star lit here.
            // The show waits for it only when the star lies four or more rows past the last lit
            // one: after star 0, star 3 lights at once and star 4 waits.
            if (mUseLarge && mMissionDetail!.MoveTo(i) is var way and > 0 && i >= last + 4) yield return WaitFor.Seconds(way);
            MySound.Instance.PlaySEOneShot(StarSound);
            GameUtility.SetAnimatorTrigger(mObjectiveStars[i], Star_TurnOnTrigger);
            last = i;
            yield return WaitFor.Seconds(Star_TriggerInterval);
        }
        yield return WaitFor.EndOfFrame;
        if (mQuestName is { } iname) Hub.Player.SetQuestMissionFlags(iname, achieved);
    }

    // The quest itself may know of this battle's missions by now, from the server.
    private bool WasAchieved(int mission) => (mResultData.StartBonusFlags >> mission & 1) != 0;

    /// <summary>Counts the experience up; all units learn at the same speed.</summary>
    protected IEnumerator RecvExpAnimation()
    {
        // The longest count decides, so that no unit is cut short. DefaultIfEmpty gives 0 when
        // there are no units.
        int target = Math.Max(mResultData.Record.unitexp, AcquiredUnitExp.DefaultIfEmpty().Max());
        // With a rate of 100 and at most 2 seconds, 500 points are counted at 250 a second, while
        // 50 points stay at 100 and take half a second.
        float rate = Math.Max(ExpGainRate, target / ExpGainTimeMax), rest = 0;
        if (target > 0) MySound.Instance.PlaySEOneShot(CountSound);
        for (int gained = 0; gained < target;)
        {
            rest += rate * Clock.Delta * (mResultSkipElement ? ResultSkipSpeedMul : 1);
            int step = Math.Min((int)rest, target - gained);
            // The fraction is carried on, or short frames would lose points: 1.6 gives a step of 1
            // and keeps 0.6, and another 1.6 then makes 2.2, a step of 2.
            rest -= (int)rest;
            bool rose = false;
            // Each unit stops at its own amount: with 30 to gain, 29 gained and a step of 2, it
            // gets 1. After that the value is negative and Learn refuses it.
            for (int i = 0; i < mUnits.Count; i++) rose |= Learn(i, Math.Min(step, AcquiredUnitExp[i] - gained));
            if (rose) MySound.Instance.PlaySEOneShot(LevelUpSound);
            gained += step;
            yield return WaitFor.EndOfFrame;
        }
    }

    private bool Learn(int i, int exp)
    {
        if (exp <= 0) return false;
        int level = mUnits[i].Lv;
        mUnits[i].GainExp(exp);
        // A unit without a row has still learnt by now; there is just nothing to show.
        if (i >= mUnitListItems.Count) return false;
        GameParameter.UpdateAll(mUnitListItems[i]);
        if (mUnits[i].Lv == level) return false;
        if (!string.IsNullOrEmpty(Unit_LevelUpTrigger)) GameUtility.SetAnimatorTrigger(mUnitListItems[i], Unit_LevelUpTrigger);
        return true;
    }
}
