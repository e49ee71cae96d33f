namespace VIDA;

/// <summary>A piece in one of the jukebox's lists.</summary>
public class JukeBoxItemParam(JukeBoxWindow.JukeBoxData track) : ContentSource.Param
{
    private JukeBoxItemNode? mNode;

    public JukeBoxWindow.JukeBoxData ItemData => track;
    public Action? OnClickAction { get; init; }
    public Action? OnClickActionLock { get; init; }
    public Action? LongTapAction { get; init; }
    public bool IsCurrent { get; private set; }
    public bool IsNewBadge { get; private set; }
    public bool IsMylist { get; private set; }

    public void Mark(bool isCurrent, bool isNew, bool isListed)
    {
        (IsCurrent, IsNewBadge, IsMylist) = (isCurrent, isNew, isListed);
        mNode.OrNull()?.Show(this);
    }

    public override void OnEnable(ContentNode node) => (mNode = node as JukeBoxItemNode)?.Show(this);

    public override void OnDisable(ContentNode node) => mNode = null;
}

/// <summary>Its row. Holding it tells where the piece is heard.</summary>
public class JukeBoxItemNode : ContentNode, IPointerDown, IHoldGesture
{
    public Label? TextMusic;
    public GameObject? GoActive, NewBadge, Mylist, GoLocked;

    private JukeBoxItemParam? Row => GetParam<JukeBoxItemParam>();

    public void Show(JukeBoxItemParam row)
    {
        var track = row.ItemData.param;
        GameUtility.SetText(TextMusic, track.TitleEn is { Length: > 0 } english ? english : track.Title);
        GameUtility.SetGameObjectActive(GoLocked, !row.ItemData.is_unlock);
        GameUtility.SetGameObjectActive(GoActive, row.IsCurrent);
        GameUtility.SetGameObjectActive(NewBadge, row.IsNewBadge);
        GameUtility.SetGameObjectActive(Mylist, row.IsMylist);
    }

    public override void OnClick() => (Row is { ItemData.is_unlock: true } ? Row.OnClickAction : Row?.OnClickActionLock)?.Invoke();

    public void OnPointerDown(PointerInfo p) => HoldGestureObserver.StartHoldGesture(this);

    public void OnPointerHoldStart()
    {
        if (Row is { ItemData: { is_unlock: true, param.Situation.Length: > 0 } } row) row.LongTapAction?.Invoke();
    }

    public void OnPointerHoldEnd()
    {
    }
}
