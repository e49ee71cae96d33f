using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace VIDA;

// Shields show when they come, are hit or break.
public partial class SceneBattle
{
    /// <summary>None for skills whose effect can't be had.</summary>
    private readonly Dictionary<SkillParam, GameObject?> mShieldEffects = [];
    private bool mLoadingShieldEffects;

    public void LoadShieldEffects()
    {
        var shields = Core.AllUnits.SelectMany(static unit => unit.Shields)
            .Concat(mTacticsUnits.SelectMany(static figure => figure.ShieldStates).Select(static state => state.Target));
        var missing = shields.Select(static shield => shield.skill_param).OfType<SkillParam>().Distinct()
            .Where(skill => !string.IsNullOrEmpty(skill.defend_effect) && !mShieldEffects.ContainsKey(skill)).ToList();
        if (missing.Count == 0) return;
        mLoadingShieldEffects = true;
        StartTask(LoadShieldEffectsAsync(missing));
    }

    /// <summary>The weakest shield that changed, of the first unit that has one.</summary>
    public bool FindChangedShield([NotNullWhen(true)] out TacticsUnitController? tuc, [NotNullWhen(true)] out TacticsUnitController.ShieldState? shield)
    {
        tuc = mTacticsUnits.Find(static figure => figure.ShieldStates.Exists(static state => state.Dirty));
        shield = tuc?.ShieldStates.Where(static state => state.Dirty).MinBy(static state => state.Target.hp);
        return shield is not null;
    }

    public GameObject? SpawnShieldEffect(TacticsUnitController unit, SkillParam? skill, int value, int valueMax, int turn, int turnMax)
    {
        if (skill is null || mShieldEffects.GetValueOrDefault(skill).OrNull() is not { } template) return null;
        var effect = Objects.Copy(template, unit.Transform.Position, Quaternion.Identity);
        if (effect.Get<Animator>() is not { } animator) return effect;
        Tell("shield_val", value, valueMax);
        Tell("shield_turn", turn, turnMax);
        return effect;

        void Tell(string name, int left, int most)
        {
            animator.SetInt(name, left);
            if (most <= 0) return;
            animator.SetFloat(name + "_norm", left / (float)most);
            animator.SetInt(name + "_per", PercentLeft(left, most));
        }
    }

    /// <summary>What is left never reads 0, and what was damaged never 100.</summary>
    internal static int PercentLeft(int left, int most)
    {
        double percent = left * 100.0 / most;
        return (int)(percent < 50 ? Math.Ceiling(percent) : Math.Floor(percent));
    }

    private IEnumerator LoadShieldEffectsAsync(List<SkillParam> skills)
    {
        foreach (var skill in skills)
        {
            var request = GameUtility.LoadResourceAsyncChecked<GameObject>("Effects/" + skill.defend_effect);
            while (request is { isDone: false }) yield return null;
            mShieldEffects[skill] = request?.asset as GameObject;
        }
        mLoadingShieldEffects = false;
    }
}
