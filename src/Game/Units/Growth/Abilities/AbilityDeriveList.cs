namespace VIDA;

/// <summary>An ability, and those that have taken its place. Each opens its details.</summary>
public class AbilityDeriveList : Component
{
    public GrowthRow m_BaseAbilityRoot;

    /// <summary>Fades the ability itself where others have taken its place.</summary>
    public GameObject? m_DisableBaseAbility;

    /// <summary>A row of its own, with the lines that tie it to the ability above.</summary>
    public DeriveListItem m_DeriveAbilityTemplate;

    private List<DeriveListItem> m_DeriveAbilitys = [];

    public bool HasDerive => m_DeriveAbilitys.Count > 0;

    public void SetupWithAbilityParam(AbilityParam ability, IEnumerable<AbilityDeriveParam> derivations)
    {
        Show(m_BaseAbilityRoot, ability);
        m_DeriveAbilitys = m_DeriveAbilityTemplate.Repeat(derivations, (item, derivation) => Show(item.InChildren<GrowthRow>()!, derivation.m_DeriveParam!));
        SwitchBaseAbilityEnable(true);
    }

    public void SwitchBaseAbilityEnable(bool showsBase)
    {
        m_BaseAbilityRoot.GameObject.SetActive(showsBase || !HasDerive);
        GameUtility.SetGameObjectActive(m_DisableBaseAbility, HasDerive);
        DeriveListItem.Join(m_DeriveAbilitys, showsBase);
    }

    private void Show(GrowthRow row, AbilityParam ability)
    {
        row.Show(ability);
        row.OnClick(() => Popup.Open<AbilityDetailWindow>(GameSettings.Instance.Dialog_AbilityDetail, this)?.Refresh(ability));
    }
}
