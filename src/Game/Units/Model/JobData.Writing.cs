/*
 * Writes a job as JSON under the member names that reading expects. Write for a job opens and
 * closes the whole object and hands each worn artifact to a private overload, which in turn uses
 * another for its inspiration skills. Each Open needs its matching Close in reverse order, or the
 * nesting breaks.
 */
namespace VIDA;

public partial class JobData
{
    /// <summary>Adds the job to a list.</summary>
    internal void Write(JsonBuilder text)
    {
        text.Open('{').Member("iid", UniqueID).Text("iname", JobID).Member("rank", mRank).Open("equips", '[');
        // Equipment is matched by position when read back, so each slot is written, in order.
        foreach (var equip in mEquips) text.Open('{').Member("iid", equip.UniqueID).Text("iname", equip.ItemID).Member("exp", equip.Exp).Close('}');
        text.Close(']');
        if (mLearnAbilitys.Count > 0)
        {
            text.Open("abils", '[');
            foreach (var ability in mLearnAbilitys) UnitData.Write(text.Open('{'), ability).Close('}');
            text.Close(']');
        }
        text.Open("select", '{').Numbers("abils", mAbilitySlots).Numbers("artifacts", mArtifacts).Open("inspiration_skills", '[');
        // These skills are written here with their artifact's id and again inside the artifact; on
        // reading, a non-empty list from here wins.
        foreach (var artifact in mArtifactDatas.OfType<ArtifactData>())
            foreach (var skill in artifact.InspirationSkillList ?? []) Write(text.Open('{').Member("artifact_iid", artifact.UniqueID), skill).Close('}');
        text.Close(']').Close('}').Open("artis", '[');
        foreach (var artifact in mArtifactDatas) Write(text, artifact);
        text.Close(']');
        if (!string.IsNullOrEmpty(SelectedSkin)) text.Text("cur_skin", SelectedSkin);
        text.Close('}');
    }

    private static void Write(JsonBuilder text, ArtifactData? artifact)
    {
        // An empty slot still takes its place in the list as null, which reading skips.
        if (artifact == null)
        {
            text.Item("null");
            return;
        }
        text.Open('{').Member("iid", artifact.UniqueID).Text("iname", artifact.ArtifactParam?.iname).Member("exp", artifact.Exp).Member("rare", artifact.Rarity)
            .Member("fav", artifact.IsFavorite).Member("inspiration_skill_slots", artifact.InspirationSkillSlotNum);
        if (artifact.InspirationSkillList is { } skills)
        {
            text.Open("inspiration_skills", '[');
            foreach (var skill in skills) Write(text.Open('{'), skill).Close('}');
            text.Close(']');
        }
        text.Close('}');
    }

    /// <summary>
    /// Writes only the members, so the caller opens and closes the braces and may put artifact_iid
    /// in front.
    /// </summary>
    private static JsonBuilder Write(JsonBuilder text, InspirationSkillData skill) =>
        text.Member("iid", skill.UniqueID).Member("slot", skill.Slot).Text("iname", skill.InspSkillParam.Iname).Member("level", skill.Lv).Member("is_set", skill.IsSet);
}
