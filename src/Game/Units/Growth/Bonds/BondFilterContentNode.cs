/*
 * Shows units as selectable cards in a list. A param keeps the unit and its selection and knows
 * its card only between OnEnable and OnDisable; the card draws what the param holds and hands
 * clicks back to it.
 */
namespace VIDA;

/// <summary>Somebody whose friends the player may want to see.</summary>
public class BondFilterContentParam : ContentSource.Param
{
    public required UnitParam UnitParam;
    public bool IsSelect;

    private BondFilterContentNode? mNode;

    public required Action<BondFilterContentParam> OnClickUnitSelect { get; init; }

    public override void OnEnable(ContentNode node)
    {
        mNode = node as BondFilterContentNode;
        Refresh();
    }

    public override void OnDisable(ContentNode node) => mNode = null;

    /// <summary>
    /// Does nothing while no card is attached; the next OnEnable draws the current state.
    /// </summary>
    public void Refresh() => mNode.OrNull()?.Setup(this);
}

/// <summary>The card of a <see cref="BondFilterContentParam"/>.</summary>
public class BondFilterContentNode : ContentNode
{
    public GameObject mSelectObj;
    public Label mUnitName;
    public VIDA_Button Button;

    public void Setup(BondFilterContentParam param)
    {
        GameObject.Name = mUnitName.Text = param.UnitParam.name;
        DataSource.Bind(GameObject, param.UnitParam);
        mSelectObj.SetActive(param.IsSelect);
    }

    protected override void Awake() => Popup.Bind(Button, () =>
    {
        // The param is asked for at the click, not when binding, so the click goes to the one the
        // card has by then.
        if (GetParam<BondFilterContentParam>() is { } param) param.OnClickUnitSelect(param);
    });
}
