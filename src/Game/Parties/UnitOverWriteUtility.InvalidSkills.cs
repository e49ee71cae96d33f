namespace VIDA;

// Loadouts carry settings of their own for the skills that automatic battle leaves out.
public static partial class UnitOverWriteUtility
{
    /// <summary>Loadouts share the settings of the unit.</summary>
    public static void UpdateInvalidSkillOverWriteData(UnitData? unit, EInvalidSkillApplyType apply_type)
    {
        if (unit == null || GameManager.GetInstanceIfInitialized() is not { Player.PartyOverWriteDatas: { } store }) return;
        foreach (var (type, parties) in store)
        {
            bool touched;
            switch (apply_type)
            {
                case EInvalidSkillApplyType.DUEL or EInvalidSkillApplyType.DUEL_DEF:
                    touched = type is eOverWritePartyType.Arena or eOverWritePartyType.ArenaDef;
                    break;
                case EInvalidSkillApplyType.GvG:
                    touched = type == eOverWritePartyType.GvGPreset;
                    break;
                default:
                    DebugUtility.LogError(
                        "UnitOverWriteData:UnitOverWriteUtility → UpdateInvalidSkillOverWriteData() : 呼ばれる想定のないタイプで更新が呼ばれました");
                    continue;
            }
            if (!touched) continue;
            foreach (var loadout in LoadoutsOf(type, unit.UniqueID)) loadout.InvalidSkill = unit.InvalidSkill;
        }
    }

    /// <summary>A copy whose settings for guild wars are its common ones, unless the player has made some for those.</summary>
    public static UnitData? CopyTempPartyInvalidSkillCommonToGvG(UnitData? unit)
    {
        if (unit?.InvalidSkill is not { InvalidSkillsIsNullOrEmpty: false } settings || GameManager.GetInstanceIfInitialized() == null
            || settings.InvalidSkills.Exists(static skill => skill.mApplyType == EInvalidSkillApplyType.GvG))
            return unit;
        var copy = CopyOf(unit);
        copy.InvalidSkill!.Deserialize(GvGSettings(settings.InvalidSkills, EInvalidSkillApplyType.COMMON));
        return copy;
    }

    public static void EditGvGTempPartyInvalidSkill(long unit_iid, List<InvalidSkill> invalid_skills)
    {
        if (PartiesOf(eOverWritePartyType.GvGTemp).Find(party => party.PartyNo == 0)?.Find(unit_iid) is not { } loadout) return;
        var settings = new InvalidSkillData(); // or the unit's own would change, too
        settings.InvalidSkills.AddRange(loadout.InvalidSkill?.InvalidSkills ?? []);
        settings.Deserialize(GvGSettings(invalid_skills, EInvalidSkillApplyType.GvG));
        loadout.InvalidSkill = settings;
    }

    private static Json_InvalidSkillApplyType[] GvGSettings(List<InvalidSkill> skills, EInvalidSkillApplyType from)
    {
        var settings = InvalidSkillData.ConvertJsonInvaldSkillData(from, skills);
        settings[0].apply_type = (int)EInvalidSkillApplyType.GvG;
        return settings;
    }
}
