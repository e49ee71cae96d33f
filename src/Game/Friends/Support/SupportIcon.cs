namespace VIDA;

/// <summary>A unit that somebody lends. It shines if its card strengthens the leader's, and a finger that rests on it learns all about unit and lender.</summary>
public class SupportIcon : BaseIcon, ILookedAt
{
    public const string TooltipPath = "UI/SupportTooltip";

    public GameObject? ConceptCardLSEnableEffect;
    public bool Tooltip = true;

    /// <summary>Shows whoever is chosen, instead of what is bound.</summary>
    public bool UseSelection;

    public override bool HasTooltip => Tooltip && GetInstanceData() is not null;

    public SupportData? GetSupportData() => UseSelection ? GlobalVars.SelectedSupport.Get() : DataSource.FindDataOfClass<SupportData>(GameObject, null);

    public UnitData? GetInstanceData() => GetSupportData()?.Unit;

    public override void UpdateValue()
    {
        var leader = GameManager.Instance.Player.FindUnitDataByUniqueID(GlobalVars.SelectedLSChangeUnitUniqueID);
        GameUtility.SetGameObjectActive(ConceptCardLSEnableEffect, PartyUtility.FindCardBonus(leader, GetSupportData()) is not null);
    }

    public override void ShowTooltip(Vector2 screen) => LookCloser();

    public GameObject? LookCloser()
    {
        if (!HasTooltip || Popup.Open<UnitToolTipWindow>(TooltipPath, this) is not { } window) return null;
        DataSource.Bind(window.GameObject, GetSupportData());
        window.Setup(GetInstanceData()!, isEditable: false);
        return window.GameObject;
    }

    public override void OnPointerDown(PointerInfo p)
    {
        // The finger's rest is noticed for all things alike.
    }
}
