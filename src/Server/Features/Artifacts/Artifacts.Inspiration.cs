/*
 * Handles skills that an artifact learns in battle: opening slots, choosing the skill in use,
 * feeding, resetting, and gaining them after a victory. A battle start asks Inspirable which slots
 * may be filled; after the win Inspire compares the client's report with those offers, first gives
 * the skills in use a chance to practise, then fills the slots. CanBeInspired decides which
 * artifacts take part, and LevelCap when a skill counts as mastered. Changes to an artifact go
 * through Saved, which refreshes the copy kept with the job that wears it.
 */
using System.Security.Cryptography;
using Server.Calls;
using Server.Players;
using static VIDA.Network.EErrCode;

namespace Server.Features;

// Inspired skills. An artifact's record names a root; what battles inspire are its children, and theirs once those are mastered.
internal static partial class Artifacts
{
    /// <summary>
    /// Counted as artifact.rare is, which also indexes the rarity table from zero, so 4 stands for
    /// the table's fifth row.
    /// </summary>
    private const int LeastInspiredRarity = 4;

    [Answers("unit/job/artifact/inspirationskill/add_slot")]
    public static object OpenSlot(Call call)
    {
        var artifact = Change(call, call.Number("artifact_iid"), InspSkill_NotExistArtifact);
        Call.Check(CanBeInspired(artifact), InspSkill_CannotAddSlotArtifact);
        // The count is raised inside the check, so the price below is looked up for the slot being
        // opened: with 1 slot and a maximum of 3, the check compares 1 with 3 and the cost row
        // wanted is the one whose count is 2.
        Call.Check(artifact.inspiration_skill_slots++ < Rules.insp_skill_slot_max, InspSkill_CannotAddSlotNumMax);
        Pay(call, Call.Need(Array.Find(Master.InspSkillOpenCost, cost => cost.count == artifact.inspiration_skill_slots), InspSkill_CannotAddSlotNumMax));
        return Saved(call, artifact, new ReqInspSkillAddSlot.Response { artifact = artifact, player = call.Player.Data.Now });
    }

    [Answers("unit/job/artifact/inspirationskill/equip")]
    public static object UseSkill(Call call)
    {
        var (artifact, skill) = NamedSkill(call);
        // Clears the mark on the others in the same pass, since InUse takes the first marked skill
        // it meets.
        foreach (var other in artifact.inspiration_skills) other.is_set = other == skill ? 1 : 0;
        return Saved(call, artifact, new ReqInspSkillEquip.Response { artifact = artifact });
    }

    /// <summary>
    /// Turns other artifacts into levels for one skill. They must not be the artifact itself nor be
    /// worn by a job, and levels beyond the cap are lost though the materials are used up.
    /// </summary>
    [Answers("unit/job/artifact/inspirationskill/lvup")]
    public static object FeedSkill(Call call)
    {
        var (artifact, skill) = NamedSkill(call);
        var about = About(skill);
        long[] ids = call.Read<Feed>().mix_iids ?? [];
        Call.Check(skill.level < LevelCap(about), InspSkill_CannotLevelUpLevelMax);
        Call.Check(ids.Length > 0 && !ids.Contains(artifact.iid) && !ids.Any(id => WearerOf(call, id) != null), InspSkill_IncorrectMixArtifact);
        // Each material leaves the box as its levels are counted, so the checks on the whole list
        // have to come before this line.
        int reached = Math.Min(skill.level + ids.Sum(id => LevelsFrom(Remove(call, id, InspSkill_IncorrectMixArtifact, InspSkill_ArtifactFavorite))), LevelCap(about));
        var costs = Call.Need(Array.Find(Master.InspSkillLvUpCost, table => table.id == about.gen_id), InspSkill_IncorrectParam).costs;
        // Gold is paid level by level, at the price of the level being left: from 3 to 5 costs
        // entries 2 and 3 of the table. If the table has only three entries, its last is charged
        // both times.
        for (; skill.level < reached; skill.level++) call.SpendGold(costs[Math.Min(skill.level, costs.Length) - 1].gold, InspSkill_CostShort);
        return Saved(call, artifact, new ReqInspSkillLvUp.Response { inspiration_skill = skill, player = call.Player.Data.Now, mix_iids = ids });

        // A material of the same kind gives its fixed bonus, and its skills with the same ability
        // add their levels: a bonus of 1 and such a skill at level 2 give 3. One that gives
        // nothing, or could not be inspired itself, is refused.
        int LevelsFrom(Json_Artifact material)
        {
            int levels = (material.iname == artifact.iname ? About(material).insp_lv_bonus : 0)
                + (material.inspiration_skills ?? []).Where(other => About(other).ability == about.ability).Sum(static other => other.level);
            Call.Check(levels > 0 && CanBeInspired(material), InspSkill_IncorrectMixArtifact);
            return levels;
        }
    }

    [Answers("unit/job/artifact/inspirationskill/reset")]
    public static object ResetSkill(Call call)
    {
        var (artifact, skill) = NamedSkill(call);
        // The number of ancestors, the root included, sets the price, so a skill further down its
        // tree is looked up under a higher count.
        var line = Ancestors(skill.iname).ToList();
        Pay(call, Call.Need(Array.Find(Master.InspSkillResetCost, cost => cost.count == line.Count), InspSkill_CannotResetNotFound));
        // With two ancestors or more the skill steps back to its parent, already mastered. With
        // one, that ancestor is the root, which is no skill to fall back on, so the skill goes and
        // its slot is empty again; the answer then carries null.
        if (line is [var parent, _, ..]) (skill.iname, skill.level) = (parent.iname, LevelCap(parent));
        else artifact.inspiration_skills = Array.FindAll(artifact.inspiration_skills, other => other != skill);
        return Saved(call, artifact, new ReqInspSkillReset.Response { inspiration_skill = line.Count > 1 ? skill : null, player = call.Player.Data.Now });
    }

    /// <summary>The slots that a battle of this crew may fill: one that is open and empty, or else that of a mastered skill in use.</summary>
    public static Json_BtlInspSlot[] Inspirable(Call call, long[] crew) =>
    [
        .. from id in crew
           let weapon = WeaponOf(call, id)
           where weapon != null
           let slot = Enumerable.Range(1, weapon.inspiration_skill_slots).Except((weapon.inspiration_skills ?? []).Select(static skill => skill.slot))
               .FirstOrDefault(InUse(weapon) is { } skill && About(skill) is { derivation.Length: > 0 } about && skill.level >= LevelCap(about) ? skill.slot : 0)
           where slot > 0
           select new Json_BtlInspSlot { uiid = (int)id, artifact = [new() { iid = (int)weapon.iid, slot = slot }] },
    ];

    /// <summary>After a won battle. Of the inspirations that the client tells of, only those count that were offered at the start.</summary>
    public static void Inspire(Call call, Json_BtlInfo info, JSON_QuestCampaignChildParam[] campaigns, Json_BtlComEnd answer)
    {
        var told = call.Read<BattleEnd>().btlendparam;
        // Practice comes before the offers are looked at, and a unit named twice still practises
        // once. Units that did not take part in this battle are dropped.
        answer.levelup_sins = [.. (told?.use_sins ?? []).Select(static unit => unit?.uiid ?? 0).Distinct()
            .Where(id => info.units?.Any(member => member.iid == id) == true).Select(Practise).OfType<Json_BtlInsp>()];
        // An offer must still hold now: the unit's weapon and free slot are worked out afresh and
        // compared with what was offered, so a weapon changed since the start gains nothing.
        answer.sins = Array.FindAll(info.sins ?? [], offer => told?.sins?.Any(unit => unit?.uiid == offer.uiid) == true
            && Inspirable(call, [offer.uiid]) is [{ artifact: [var now] }] && now.iid == offer.artifact![0].iid && now.slot == offer.artifact[0].slot);
        foreach (var slot in answer.sins.SelectMany(static offer => offer.artifact!)) Inspire(call, Change(call, slot.iid, IllegalParam), slot.slot, campaigns);

        // Raises the skill in use by one level at no cost, or returns null if there is none, it is
        // mastered or the roll fails.
        Json_BtlInsp? Practise(int unit)
        {
            if (WeaponOf(call, unit) is not { } weapon || InUse(weapon) is not { } skill || skill.level >= LevelCap(About(skill))) return null;
            // The roll runs from 0 to 99, so a rate of 30 succeeds on 0 to 29.
            if (RandomNumberGenerator.GetInt32(100) >= Rules.insp_skill_lvup_rate) return null;
            skill.level++;
            return Saved(call, Change(call, weapon.iid, IllegalParam), new Json_BtlInsp { uiid = unit, artifact = [new() { iid = (int)weapon.iid }] });
        }
    }

    /// <summary>
    /// Fills a slot with a random child of the skill it holds, at level 1. An empty slot starts
    /// from the artifact's root, which is replaced at once by the child drawn. A mastered skill
    /// keeps its iid, slot and mark; a new one is put to use only if no other is. Campaigns
    /// multiply the weights of the children.
    /// </summary>
    private static void Inspire(Call call, Json_Artifact artifact, int slot, params JSON_QuestCampaignChildParam[] campaigns)
    {
        var skills = artifact.inspiration_skills ?? [];
        var skill = Array.Find(skills, other => other.slot == slot)
            ?? new Json_InspirationSkill { iid = call.Player.NextId(), slot = slot, iname = About(artifact).insp_skill, is_set = InUse(artifact) is null ? 1 : 0 };
        (skill.iname, skill.level) = (Call.Draw(About(skill).derivation, child => child.weight * campaigns.Inspiration(child.iname)).iname, 1);
        // Union adds a new skill but does not repeat one that was changed in place.
        artifact.inspiration_skills = [.. skills.Union([skill]).OrderBy(static one => one.slot)];
        Saved(call, artifact, skill);
    }

    /// <summary>
    /// Growth is measured against the present rarity, so an artifact whose rarity was just raised
    /// may have to be grown again first.
    /// </summary>
    private static bool CanBeInspired(Json_Artifact artifact) =>
        !string.IsNullOrEmpty(About(artifact).insp_skill) && artifact.rare >= LeastInspiredRarity && IsGrown(artifact);

    /// <summary>The weapon of a unit's job, if it can be inspired.</summary>
    private static Json_Artifact? WeaponOf(Call call, long id) =>
        call.Player.Units.Find(id) is { } unit && Array.Find(unit.jobs, job => job.iid == unit.select?.job)?.select?.artifacts is [var worn, ..]
        && call.Player.Artifacts.Find(worn) is { } weapon && About(weapon).type == (int)ArtifactTypes.Arms && CanBeInspired(weapon) ? weapon : null;

    private static Json_InspirationSkill? InUse(Json_Artifact artifact) => artifact.inspiration_skills?.FirstOrDefault(static skill => skill.is_set == 1);

    private static JSON_InspSkillParam About(Json_InspirationSkill skill) => Call.Need(Tables.World.Find<JSON_InspSkillParam>(skill.iname), InspSkill_IncorrectParam);

    /// <summary>
    /// An ability that is not found gives 0, which makes the skill count as mastered: it can be
    /// neither fed nor practised.
    /// </summary>
    private static int LevelCap(JSON_InspSkillParam skill) => Tables.World.Find<JSON_AbilityParam>(skill.ability)?.cap ?? 0;

    /// <summary>The parent first, the root last.</summary>
    private static IEnumerable<JSON_InspSkillParam> Ancestors(string iname) =>
        Array.Find(Master.InspirationSkill, skill => skill.derivation?.Any(child => child.iname == iname) == true) is { } parent ? [parent, .. Ancestors(parent.iname)] : [];

    /// <summary>
    /// Finds the artifact first, then the skill among its own, with a different error for either.
    /// The artifact comes ready to be changed.
    /// </summary>
    private static (Json_Artifact Artifact, Json_InspirationSkill Skill) NamedSkill(Call call)
    {
        var (artifact, id) = (Change(call, call.Number("artifact_iid"), InspSkill_NotExistArtifact), call.Number("inspiration_skil_iid"));
        return (artifact, Call.Need(artifact.inspiration_skills?.FirstOrDefault(skill => skill.iid == id), InspSkill_NotExistInspirationSkill));
    }

    /// <summary>
    /// Whatever is not priced in gold is paid in coins, and COIN_P accepts paid ones only.
    /// </summary>
    private static void Pay(Call call, JSON_InspSkillCostParam cost)
    {
        if (cost.item == (int)InspSkillCostType.GOLD) call.SpendGold(cost.num, InspSkill_CostShort);
        else call.SpendCoin(cost.num, InspSkill_CostShort, onlyPaid: cost.item == (int)InspSkillCostType.COIN_P);
    }

    private sealed record Feed(long[]? mix_iids);

    private sealed record BattleEnd(Inspirations? btlendparam);

    /// <summary>
    /// Lists and their entries may be null, which the readers above treat as nothing told.
    /// </summary>
    private sealed record Inspirations(Json_BtlInspSlot?[]? sins, Json_BtlInsp?[]? use_sins);
}
