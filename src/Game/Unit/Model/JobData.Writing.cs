/*
 * Turns a job into one JSON object without building a record first. Serialize joins the texts that
 * Members yields, and the MembersOf overloads supply the inner objects for artifacts and their
 * inspiration skills. UnitData calls Serialize for each present job.
 */
namespace VIDA;

public partial class JobData
{
    internal string Serialize() => JsonText.Object(Members());

    private IEnumerable<string> Members()
    {
        yield return JsonText.Member("iid", UniqueID);
        yield return JsonText.Text("iname", JobID);
        yield return JsonText.Member("rank", mRank);
        yield return JsonText.Array("equips", mEquips.Select(equip => JsonText.Object(
            JsonText.Member("iid", equip.UniqueID), JsonText.Text("iname", equip.ItemID), JsonText.Member("exp", equip.Exp))));
        // The key is left out when nothing has been learnt, so a reader must accept its absence.
        if (mLearnAbilitys.Count > 0)
            yield return JsonText.Array("abils", mLearnAbilitys.Select(ability => JsonText.Object(UnitData.MembersOf(ability))));

        // Flattens the skills of all artifacts into one list. OfType drops empty slots, and
        // artifact_iid ties each skill to its owner: artifact 5 with two skills gives two entries
        // marked 5.
        var inspirations = mArtifactDatas.OfType<ArtifactData>().SelectMany(artifact => (artifact.InspirationSkillList ?? [])
            .Select(skill => JsonText.Object([JsonText.Member("artifact_iid", artifact.UniqueID), .. MembersOf(skill)])));
        yield return JsonText.Member("select", JsonText.Object(
            JsonText.Array("abils", mAbilitySlots),
            JsonText.Array("artifacts", mArtifacts),
            JsonText.Array("inspiration_skills", inspirations)));
        // An empty slot is written as null so that later artifacts keep their position.
        yield return JsonText.Array("artis", mArtifactDatas.Select(artifact =>
            artifact == null ? "null" : JsonText.Object(MembersOf(artifact))));
        if (!string.IsNullOrEmpty(SelectedSkin)) yield return JsonText.Text("cur_skin", SelectedSkin);
    }

    private static IEnumerable<string> MembersOf(ArtifactData artifact)
    {
        yield return JsonText.Member("iid", artifact.UniqueID);
        yield return JsonText.Text("iname", artifact.ArtifactParam?.iname);
        yield return JsonText.Member("exp", artifact.Exp);
        yield return JsonText.Member("rare", artifact.Rarity);
        yield return JsonText.Member("fav", artifact.IsFavorite);
        yield return JsonText.Member("inspiration_skill_slots", artifact.InspirationSkillSlotNum);
        // A null list leaves the key out, while an empty one writes [].
        if (artifact.InspirationSkillList is { } skills)
            yield return JsonText.Array("inspiration_skills", skills.Select(skill => JsonText.Object(MembersOf(skill))));
    }

    private static IEnumerable<string> MembersOf(InspirationSkillData skill) =>
    [
        JsonText.Member("iid", skill.UniqueID),
        JsonText.Member("slot", skill.Slot),
        JsonText.Text("iname", skill.InspSkillParam.Iname),
        JsonText.Member("level", skill.Lv),
        JsonText.Member("is_set", skill.IsSet),
    ];
}
