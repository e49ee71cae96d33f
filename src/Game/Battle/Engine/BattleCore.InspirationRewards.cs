namespace VIDA;

public sealed partial class BattleCore
{
    private void GainInspSkill()
    {
        var (gained, used) = (mRecord!.mInspSkillInsList, mRecord.mInspSkillUseList);
        gained.Clear();
        used.Clear();
        foreach (var unit in mPlayer)
        {
            if (!unit.IsPartyMember || unit.IsUnitFlag(EUnitFlag.IsHelp)) continue;
            foreach (var insp in unit.InspInsList)
                if (insp.mValid) Keep(gained, unit.UnitData, insp);
            foreach (var insp in unit.InspUseList) Keep(used, unit.UnitData, insp);
        }

        static void Keep(List<Record.InspSkill> list, UnitData owner, Unit.UnitInsp insp)
        {
            if (list.Find(entry => entry.mUnitData == owner) is { } known) known.mUnitInspList.Add(insp);
            else list.Add(new Record.InspSkill(owner, insp));
        }
    }

    public void SetInspSkillIns(Json_BtlInspSlot[]? sins) => KeepInspirations(sins, mRecord!.mInspResultInspList,
        from unit in sins ?? []
        from entry in unit.artifact ?? []
        select ((long)unit.uiid, (long)entry.iid, (Func<ArtifactData, InspirationSkillData?>)(weapon => weapon.GetInspirationSkillDataBySlot(entry.slot))));

    public void SetInspSkillLvUp(Json_BtlInsp[]? levelup_sins) => KeepInspirations(levelup_sins, mRecord!.mInspResultLvUpList,
        from unit in levelup_sins ?? []
        from entry in unit.artifact ?? []
        select ((long)unit.uiid, (long)entry.iid, (Func<ArtifactData, InspirationSkillData?>)(static weapon => weapon.GetCurrentInspirationSkillData())));

    private static void KeepInspirations(Array? records, List<Record.InspResult> results,
        IEnumerable<(long Unit, long Weapon, Func<ArtifactData, InspirationSkillData?> Find)> entries)
    {
        if (records is not { Length: > 0 }) return;
        results.Clear();
        foreach (var (owner, iid, find) in entries)
        {
            if (GameManager.Instance.Player.FindUnitDataByUniqueID(owner) is not { } unit) continue;
            if (unit.CurrentJob?.ArtifactDatas?.FirstOrDefault(artifact => artifact?.UniqueID == iid) is not { } weapon) continue;
            if (find(weapon)?.AbilityData is { } ability) results.Add(new Record.InspResult(unit, weapon, ability));
        }
    }
}
