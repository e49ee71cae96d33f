/*
 * Fills a job from its record. Deserialize sets the master record, rank and owner first, because
 * the equipment ids, skills and abilities that follow are looked up or set up through them.
 * ReadArtifacts copies the slot ids before it goes through the artifact records, since each record
 * finds its place by its id.
 */
namespace VIDA;

public partial class JobData
{
    public void Deserialize(UnitData? owner, Json_Job? json)
    {
        if (json == null) throw new InvalidJSONException();
        mJobParam = Master.GetJobParam(json.iname);
        UniqueID = json.iid;
        mRank = json.rank;
        mOwner = owner;
        SelectedSkin = json.cur_skin;
        // Setup names the item the rank asks for, then Equip applies the record at the same index,
        // or null where the list is short or missing.
        for (var slot = 0; slot < mEquips.Length; slot++)
        {
            mEquips[slot].Setup(GetRankupItemID(mRank, slot));
            mEquips[slot].Equip(json.equips?.ElementAtOrDefault(slot));
        }
        SetupSkills();
        ReadAbilities(json);
        ReadArtifacts(json);
        if (!string.IsNullOrEmpty(json.cur_skin)) SelectSkinData = SkinOf(json.cur_skin);
    }

    private void SetupSkills()
    {
        var attack = mJobParam.atkskill[0];
        // An empty first entry leaves the choice to the unit's element, whose number is the index
        // into the same table.
        if (string.IsNullOrEmpty(attack) && mOwner != null) attack = mJobParam.atkskill[(int)mOwner.UnitParam.element];
        mNormalAttackSkill.Setup(attack, 1);
        if (string.IsNullOrEmpty(mJobParam.master) || !Master.FixParam.IsJobMaster) return;
        mJobMaster ??= new SkillData();
        mJobMaster.Setup(mJobParam.master, 1);
    }

    private void ReadAbilities(Json_Job json)
    {
        if (json.abils != null)
        {
            foreach (var source in json.abils.OrderBy(ability => ability.iid))
            {
                var ability = new AbilityData();
                ability.Setup(mOwner, source.iid, source.iname, source.exp);
                mLearnAbilitys.Add(ability);
            }
        }
        Fill(mAbilitySlots, json.select?.abils);
    }

    private void ReadArtifacts(Json_Job json)
    {
        Array.Clear(mArtifactDatas);
        Fill(mArtifacts, json.select?.artifacts);
        foreach (var source in json.artis ?? [])
        {
            if (string.IsNullOrEmpty(source?.iname)) continue;
            // Only artifacts in a slot are built: with slot ids 7, 0, 9 the record with id 9 goes
            // to index 2, and one with id 5 is skipped.
            var slot = Array.IndexOf(mArtifacts, source.iid);
            if (slot < 0) continue;

            // The slots may know more of the inspiration skills than the artifact's own record.
            var inspirations = json.select?.inspiration_skills?.Where(skill => skill?.artifact_iid == source.iid).ToArray();
            // This replaces the list inside the caller's record, not in a copy.
            if (inspirations is { Length: > 0 }) source.inspiration_skills = inspirations;
            mArtifactDatas[slot] = new ArtifactData();
            mArtifactDatas[slot]!.Deserialize(source);
        }
    }

    private static void Fill(long[] slots, long[]? ids)
    {
        // Clearing first leaves 0, the empty slot, where ids run out: 4 and 8 in five slots give
        // 4, 8, 0, 0, 0. Surplus ids are dropped.
        Array.Clear(slots);
        for (var i = 0; i < Math.Min(slots.Length, ids?.Length ?? 0); i++) slots[i] = ids![i];
    }

    private static ArtifactData SkinOf(string iname)
    {
        var skin = new ArtifactData();
        skin.Deserialize(new Json_Artifact { iname = iname });
        return skin;
    }
}
