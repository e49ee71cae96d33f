namespace VIDA;

// What the chosen artifact teaches.
public partial class ArtifactWindow
{
    /// <summary>The marks of these rows show while the ability is of no use yet.</summary>
    public GrowthRow AbilityListItem, EquipInspSkillItem;

    public GameObject NotWeaponAbility;
    public Toggle EquipInspSkillTab;

    private void RefreshAbilities(ArtifactData artifact)
    {
        var listed = artifact.ArtifactParam!.ShownAbilities;
        var learnt = listed.Select(param => artifact.LearningAbilities?.Find(ability => ability.Param == param))
            .FirstOrDefault(ability => ability != null && IsUsable(ability));
        AbilityListItem.GameObject.SetActive(listed.Count > 0);
        NotWeaponAbility.SetActive(listed.Count == 0);
        if (listed.Count > 0)
        {
            var derived = OwnerUnitData?.GetSkillAbilityDeriveData(OwnerJob, SelectArtifactSlot, artifact.ArtifactParam)?.GetAvailableAbilityDeriveParams()
                .Find(derivation => derivation.BaseAbilityIname == learnt?.AbilityID)?.m_DeriveParam;
            AbilityListItem.Show(derived ?? learnt?.Param ?? listed[0]);
            AbilityListItem.Mark!.SetActive(learnt == null);
            if (learnt == null) GameUtility.SetText(AbilityListItem.Amount, artifact.ArtifactParam.HowToLearn(listed[0]));
        }

        var inspired = artifact.IsInspiration() ? OwnedArtifact?.GetCurrentInspirationSkillData()?.AbilityData : null;
        EquipInspSkillItem.GameObject.SetActive(inspired != null);
        if (inspired != null)
        {
            ShowSkill(EquipInspSkillItem, inspired);
            EquipInspSkillItem.Mark!.SetActive(!IsUsable(inspired));
        }
        if (!artifact.IsInspiration() && EquipInspSkillTab.IsOn) ProcessToggle_Enhance.IsOn = true;
        EquipInspSkillTab.GameObject.SetActive(artifact.IsInspiration());

        bool IsUsable(AbilityData ability) => OwnerUnitData is null || ability.CheckEnableUseAbility(OwnerUnitData, OwnerUnitJobIndex);
    }
}
