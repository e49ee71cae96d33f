namespace VIDA;

// Loadouts carry settings of their own for the skills that automatic battle leaves out.
public static partial class UnitOverWriteUtility
{
    /// <summary>Loadouts share the settings of the unit.</summary>
    public static void UpdateInvalidSkillOverWriteData(UnitData? unit, EInvalidSkillApplyType apply_type)
    {
        if (unit == null || GameManager.GetInstanceIfInitialized() is null) return;
        eOverWritePartyType[] types = apply_type switch
        {
            EInvalidSkillApplyType.DUEL or EInvalidSkillApplyType.DUEL_DEF => [eOverWritePartyType.Arena, eOverWritePartyType.ArenaDef],
            EInvalidSkillApplyType.GvG => [eOverWritePartyType.GvGPreset],
            _ => [],
        };
        if (types.Length == 0) DebugUtility.LogError("UnitOverWriteData:UnitOverWriteUtility → UpdateInvalidSkillOverWriteData() : 呼ばれる想定のないタイプで更新が呼ばれました");
        foreach (var loadout in types.SelectMany(type => LoadoutsOf(type, unit.UniqueID))) loadout.InvalidSkill = unit.InvalidSkill;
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
