/*
 * Fills a window with rows that tell how a card's skills grow, each row a copy of one of two
 * templates. Initailize first adds the rows for each awakening from 1 to the cap, then those for
 * the highest level, and last the skills of abilities that are replaced at that level. Both kinds
 * of row share Setup for name, stars and the reached mark, and the creating method then fills in
 * the rest. Rows are only added here and not cleared, so a window should be filled once.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>What each awakening of a card adds to its skills, and what its highest level does.</summary>
public class ConceptCardBonusWindow : Component
{
    public ConceptCardBonusContentAwake mAwakeBonusTemplate;
    public ConceptCardBonusContentLvMax mLvMaxBonusTemplate;

    public void Initailize(ConceptCardParam param, int current_awake_count, bool is_level_max)
    {
        for (int count = 1; count <= param.AwakeCountCap; count++) CreateAwakeBonus(param, count, current_awake_count);
        CreateCardSkillBonus(param, is_level_max);
        CreateAbilityBonus(param, is_level_max);
    }

    /// <summary>
    /// Effects need both a card skill and the buff that buffOf picks. When several effects name the
    /// same skill, the first in the card's order supplies the values and the others get no row.
    /// </summary>
    private static IEnumerable<ConceptCardEffectsParam> WithCardSkill(ConceptCardParam param, Func<ConceptCardEffectsParam, string> buffOf) =>
        (param.effects ?? []).Where(effect => !string.IsNullOrEmpty(effect.card_skill) && !string.IsNullOrEmpty(buffOf(effect))).DistinctBy(static effect => effect.card_skill);

    private void CreateAwakeBonus(ConceptCardParam param, int count, int current_awake_count)
    {
        foreach (var effect in WithCardSkill(param, static effect => effect.add_card_skill_buff_awake))
        {
            var (add, mul) = (new BaseStatus(), new BaseStatus());
            effect.GetAddCardSkillBuffStatusAwake(count, param.AwakeCountCap, add, mul);
            var row = mAwakeBonusTemplate.AddCopy(row => row.Setup(effect.card_skill, count, current_awake_count >= count).mParamStatusList.SetValues(add, mul));
            // The line leads on to the next step, so it needs one awakening more than the row
            // itself. With a cap of 5 and 3 awakenings, row 3 counts as reached but its line is
            // not, the line of row 2 is, and row 5 has no line.
            row.SetProgressLineImage(current_awake_count > count, count < param.AwakeCountCap);
        }
    }

    private void CreateCardSkillBonus(ConceptCardParam param, bool is_level_max)
    {
        foreach (var effect in WithCardSkill(param, static effect => effect.add_card_skill_buff_lvmax))
        {
            var (add, mul, bonusAdd, bonusMul) = (new BaseStatus(), new BaseStatus(), new BaseStatus(), new BaseStatus());
            // Level and cap are both lvcap, so the row shows the values at full growth, whatever
            // the card's present level; is_level_max only sets the reached mark.
            ConceptCardParam.GetSkillAllStatus(effect.card_skill, param.lvcap, param.lvcap, add, mul);
            effect.GetAddCardSkillBuffStatusLvMax(param.lvcap, param.lvcap, param.AwakeCountCap, bonusAdd, bonusMul);
            var row = mLvMaxBonusTemplate.AddCopy(row => row.Setup(effect.card_skill, param.AwakeCountCap, is_level_max));
            row.mParamStatusList.SetValues_Restrict(add, mul, bonusAdd, bonusMul, new_param_only: false);
            row.mBonusStatusList.SetValues_Restrict(add, mul, bonusAdd, bonusMul, new_param_only: true);
        }
    }

    /// <summary>The skills of what the card's abilities turn into.</summary>
    private void CreateAbilityBonus(ConceptCardParam param, bool is_level_max)
    {
        // Only abilities with a replacement at the highest level count. OfType drops names for
        // which no ability is found, and Distinct lists an ability once when several effects lead
        // to it.
        var abilities = (param.effects ?? []).Where(static effect => !string.IsNullOrEmpty(effect.abil_iname) && !string.IsNullOrEmpty(effect.abil_iname_lvmax))
            .Select(static effect => MasterNow.GetAbilityParam(effect.abil_iname_lvmax)).OfType<AbilityParam>().Distinct();
        foreach (var learning in abilities.SelectMany(static ability => ability.skills ?? []))
        {
            mLvMaxBonusTemplate.AddCopy(row =>
            {
                row.Setup(learning.iname, param.AwakeCountCap, is_level_max);
                Put(row.mDescription, MasterNow.FindSkillParam(learning.iname)?.expr);
                Reveal(row.mDescription, true);
            });
        }
    }
}

/// <summary>One skill at one step of a card's growth.</summary>
public abstract class ConceptCardBonusContent : Component
{
    public Label? mName;
    public GameObject? mStars, mReached;
    public StatusList mParamStatusList;

    public ConceptCardBonusContent Setup(string skill, int awake_count, bool is_enable)
    {
        Put(mName, MasterNow.FindSkillParam(skill)?.name ?? "");
        ConceptCardUtility.ShowAwakeStars(mStars, awake_count);
        Reveal(mReached, is_enable);
        return this;
    }
}

public class ConceptCardBonusContentAwake : ConceptCardBonusContent
{
    /// <summary>Leads to the next step, in one look if that is reached and in another if not.</summary>
    public ImageArray? mProgressLine;

    public void SetProgressLineImage(bool is_enable, bool is_active)
    {
        Put(mProgressLine, is_enable ? 0 : 1);
        Reveal(mProgressLine, is_active);
    }
}

public class ConceptCardBonusContentLvMax : ConceptCardBonusContent
{
    /// <summary>The values that are new; those that the skill had before stand above.</summary>
    public StatusList mBonusStatusList;

    /// <summary>What an ability's skill does, which has no values of its own to show.</summary>
    public Label? mDescription;
}
