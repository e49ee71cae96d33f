namespace VIDA;

/// <summary>The sets that a unit's runes complete. One that is complete twice gives twice as much.</summary>
public class RuneDrawEbaleSetEff : Component
{
    public RuneStatusList mSetEffStatusList;
    public GameObject mSetEffParentOff;

    public void SetData(UnitData unit)
    {
        var effects = RuneUtility.GetEnableRuneSetEffects(unit.EquipRunes) ?? [];
        mSetEffParentOff.SetActive(effects.Count == 0);
        mSetEffStatusList.Repeat(effects.CountBy(static effect => effect), static (row, set) =>
        {
            row.SetRuneSetEffect(set.Key.icon_index, set.Key.name);
            row.mStatus.Text = RuneDrawSetEff.Describe(set.Key, set.Value);
        });
    }
}

/// <summary>A set with its sign and what it gives.</summary>
public class RuneStatusList : Component
{
    public ImageArray m_SetEffectIcon;
    public Label m_SetEffectName, mStatus;

    public void SetRuneSetEffect(int iconIndex, string name)
    {
        Showing.Put(m_SetEffectIcon, iconIndex);
        m_SetEffectName.Text = name;
    }
}
