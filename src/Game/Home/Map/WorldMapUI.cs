namespace VIDA;

/// <summary>Lets the player drag a camera over a map.</summary>
public class WorldMapUI : Component
{
    public Camera? TargetCamera;
    public float ScrollSpeed = 0.01f;

    private bool mDragging;

    protected override void Start()
    {
        var pointer = UIEventListener.Get(this);
        pointer.onBeginDrag = _ => mDragging = true;
        pointer.onEndDrag = _ => mDragging = false;
        pointer.onDrag = p =>
        {
            if (mDragging && TargetCamera) TargetCamera!.Transform.Position -= new Vector3(p.Delta.X, 0, p.Delta.Y) * ScrollSpeed;
        };
    }
}

/// <summary>The parts of a panel on which a land is chosen.</summary>
public class SelectArea : UIDraft
{
    public Label? Text_AreaName, Text_MenuTitle;
    public GameObject? Area_Item;
    public Button? Btn_Decide, Btn_BackWorld;
}
