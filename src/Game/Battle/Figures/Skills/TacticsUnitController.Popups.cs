/*
 * Turns the outcome of a hit or a heal into timed coroutines that hand their words and numbers to
 * SceneBattle. SethealPopUp and SetGutsPopUp start such a coroutine for this unit itself, while
 * the Show methods return one for the caller to run, with any unit as the target. If the scene is
 * gone, its popups are skipped. The counters that stagger damage and heal numbers belong to the
 * unit that runs the coroutine, so they carry on from one call to the next.
 */
using System.Collections;

namespace VIDA;

// Words and numbers that rise from a hit, one after another.
public partial class TacticsUnitController
{
    private static float PopDelay => GameSettings.Instance.HitPopup_PopDeley;

    /// <summary>
    /// Starts nothing if neither value is positive. The last 0 stands for no delay of its own,
    /// which ShowHealPopup replaces with PopDelay.
    /// </summary>
    public void SethealPopUp(int hpHeal, int mpHeal)
    {
        if (hpHeal > 0 || mpHeal > 0) StartTask(ShowHealPopup(this, hpHeal, mpHeal, 0, 0));
    }

    public void SetGutsPopUp() => StartTask(ShowGutsPopup(this));

    public IEnumerator ShowHitPopup(TacticsUnitController target, bool critical = false, bool backstab = false, bool guard = false, bool weak = false,
        bool resist = false, bool hpDamage = false, int hpDamageValue = 0, bool mpDamage = false, int mpDamageValue = 0, bool absorb = false,
        bool is_guts = false)
    {
        // The skill may be over before its number shows.
        var type = mSkillVars?.Skill.DamageDispType ?? eDamageDispType.Standard;
        // Comes before the scene is asked for, so the guard effect appears even without one. The
        // maximum stays 0 if there is no defending skill or its count is not above 0.
        if (guard && target.mHitInfo is { } info)
        {
            int most = info.defSkill is { SkillParam.count: > 0 } ? target.mUnit?.GetSkillUseCountMax(info.defSkill) ?? 0 : 0;
            target.SpawnDefendHitEffect(info.defSkill, info.defSkillUseCount, most);
        }
        if (SceneBattle.Instance.OrNull() is not { } scene) yield break;
        (bool Wanted, Action<Vector3, float> Show)[] labels =
        [
            (critical && scene.HasCriticalPopup, ShowCriticalEffect), (backstab && scene.HasBackstabPopup, scene.PopupBackstab),
            (weak && scene.HasWeakPopup, scene.PopupWeak), (resist && scene.HasResistPopup, scene.PopupResist),
            (guard && scene.HasGuardPopup, scene.PopupGuard), (absorb && scene.HasAbsorbPopup, scene.PopupAbsorb),
            (is_guts && scene.HasGutsPopup, scene.PopupGuts),
        ];
        float spacing = GameSettings.Instance.HitPopup_YSpacing;
        // The loop adds the spacing before it shows a label, so the start lies one step back. With
        // spacing 20, labels stand at 0, 20, 40. With spacing -20 and three labels the start is 60
        // and they stand at 40, 20, 0, so the last one ends at the unit and none sinks below it.
        float height = spacing < 0 ? -spacing * labels.Count(static label => label.Wanted) : -spacing;
        foreach (var (wanted, show) in labels)
        {
            if (!wanted) continue;
            yield return WaitFor.EndOfFrame;
            height += spacing;
            show(target.UIDispPosition, height);
            yield return WaitFor.Seconds(PopDelay);
        }
        GameObject? lostHealth = null;
        if (hpDamage)
        {
            yield return WaitFor.EndOfFrame;
            var settings = GameSettings.Instance.Quest;
            // The counter moves on only for standard damage. With a loop count of 3 and a counter
            // at 0, successive numbers are raised by 0, 1, 2 and then again 0 times
            // DamageDispPosAddY.
            lostHealth = type != eDamageDispType.Standard ? scene.PopupDamageDsgNumber(target, hpDamageValue, type)
                : scene.PopupDamageNumber(target, hpDamageValue, settings.DamageDispPosAddY * Next(ref mDamageDispCounter, settings.DamageDispLoopCount));
            target.ReflectDispModel();
            yield return WaitFor.Seconds(PopDelay);
        }
        if (!mpDamage) yield break;
        while (lostHealth) yield return null; // both stand at the same place, and 70 and 6 would read as 760
        // Reached at once if no health number was made, since lostHealth is then null.
        yield return WaitFor.EndOfFrame;
        scene.PopupDamageNumber(target, mpDamageValue, 0);
        scene.PopupChange(target.UIDispPosition, LocalizedText.Get("quest.POP_JEWELS_HIT", mpDamageValue), isWorse: true); // said of the number itself, which looks like lost health
    }

    /// <summary>
    /// The delay counts only after a health number, to hold back what follows it; with mpHeal alone
    /// there is no wait. The drain effect is moved through this unit's mSigns, even if the target
    /// is another unit.
    /// </summary>
    public IEnumerator ShowHealPopup(TacticsUnitController target, int hpHeal, int mpHeal, float offs_y, float delay)
    {
        var scene = SceneBattle.Instance.OrNull();
        if (hpHeal > 0)
        {
            yield return WaitFor.EndOfFrame;
            scene?.PopupHpHealNumber(target, hpHeal, offs_y);
            target.ReflectDispModel();
            mSigns.MoveDrainEffect(target.CenterPosition);
            yield return WaitFor.Seconds(delay == 0 ? PopDelay : delay);
        }
        if (mpHeal <= 0) yield break;
        yield return WaitFor.EndOfFrame;
        mSigns.MoveDrainEffect(target.CenterPosition);
        scene?.PopupMpHealNumber(target, mpHeal);
        scene?.PopupJewels(target.UIDispPosition, mpHeal);
    }

    /// <summary>
    /// Yields one ShowHealPopup per hit in mHitInfoSelf, so the numbers come in the order of the
    /// hits. With hits of 10, 20 and 30 and an mpHeal of 5, the 5 appears once, after the 30.
    /// </summary>
    public IEnumerator ComboShowHealPopup(TacticsUnitController target, int mpHeal)
    {
        var hits = mHitInfoSelf?.hits ?? [];
        var settings = GameSettings.Instance.Quest;
        for (int i = 0; i < hits.Count; i++)
        {
            bool last = i == hits.Count - 1;
            float height = settings.HealDispPosAddY * Next(ref mHealDispCounter, settings.HealDispLoopCount);
            // The last hit passes 0 and so waits PopDelay instead of HealPopupDeley. A hit that
            // heals nothing shows no number and does not wait, yet it has used up a height.
            yield return ShowHealPopup(target, hits[i].hp_heal, last ? mpHeal : 0, height, last ? 0 : settings.HealPopupDeley);
        }
    }

    public IEnumerator ShowGutsPopup(TacticsUnitController target)
    {
        // The wait at the end keeps the coroutine running for PopDelay, so whatever is yielded
        // after it does not cover the word.
        yield return WaitFor.EndOfFrame;
        SceneBattle.Instance.OrNull()?.PopupGuts(target.UIDispPosition, GameSettings.Instance.HitPopup_YSpacing);
        yield return WaitFor.Seconds(PopDelay);
    }

    /// <summary>Flashes and shakes the picture, and says so.</summary>
    public void ShowCriticalEffect(Vector3 position, float yOffset)
    {
        var settings = GameSettings.Instance;
        // Without a main camera the flash and the shake are left out, but the word below still
        // shows.
        if (Camera.Main is { } camera)
        {
            var flash = camera.GameObject.Add<FlashEffect>();
            (flash.Strength, flash.Duration) = (settings.CriticalHit_FlashStrength, settings.CriticalHit_FlashDuration);
            var shake = camera.GameObject.Add<CameraShakeEffect>();
            shake.Duration = settings.CriticalHit_ShakeDuration;
            (shake.FrequencyX, shake.FrequencyY) = (settings.CriticalHit_ShakeFrequencyX, settings.CriticalHit_ShakeFrequencyY);
            (shake.AmplitudeX, shake.AmplitudeY) = (settings.CriticalHit_ShakeAmplitudeX, settings.CriticalHit_ShakeAmplitudeY);
        }
        SceneBattle.Instance.OrNull()?.PopupCritical(position, yOffset);
    }

    // Numbers of one skill stand beside each other, until there is no more room.
    private static int Next(ref int counter, int loop) => loop > 0 ? counter++ % loop : counter++;
}
