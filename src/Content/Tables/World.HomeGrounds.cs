namespace Content.Tables;

// Grounds that do some jobs good.
public sealed partial class World
{
    private void AddHomeGrounds()
    {
        var there = FieldQuests.Where(static quest => !IsStory(quest)).ToLookup(static quest => quest["ground"], static quest => quest["iname"]);
        foreach (var row in Sheet.Read("HomeGrounds").Rows)
        {
            string[] effects = row.List("effects");
            string iname = row["iname"], about = FactFirst(Gives(effects), row["about"]), ability = "AB_" + iname, passive = Passive("SK_" + iname, effects, row, flat: false);
            string[] jobsThere = [.. row.List("jobs").Select(static job => "JB_" + job)];
            var skill = skills.Find(made => made.iname == passive)!;
            skill.name = row["skill"];
            skill.expr = about;
            skill.cond = (int)ESkillCondition.MapEffect;
            skill.cap = 20;
            Say<SkillParam>(skill.iname, skill.name, about);
            abilities.Add(new JSON_AbilityParam
            {
                iname = ability, name = skill.name, expr = about, icon = row.List("jobs")[0].ToLowerInvariant(), type = (int)EAbilityType.Passive,
                slot = (int)EAbilitySlot.Support, cap = 20, skl1 = skill.iname, lv1 = 1,
            });
            Say<AbilityParam>(ability, skill.name, about);
            foreach (var job in Master.Job.Where(job => jobsThere.Contains(job.iname) || jobsThere.Contains(job.origin))) (job.me_abl, job.is_me_rr) = (ability, 1);

            Quests.MapEffect = [.. Quests.MapEffect ?? [], new JSON_MapEffectParam { iname = iname, name = row["name"], expr = about, skills = [skill.iname] }];
            questTexts[typeof(MapEffectParam).GenerateLocalizedID(iname, "NAME")] = row["name"];
            foreach (var quest in Quests.quests.Where(quest => there[row["ground"]].Contains(quest.iname))) quest.me_id = iname;
        }
    }
}
