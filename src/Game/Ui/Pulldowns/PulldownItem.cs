namespace VIDA;

/// <summary>One choice of a pull-down.</summary>
public class PulldownItem : Component
{
    public Label? Text;
    public Graphic? Graphic;
    public int Value;

    /// <summary>Shown while this is the choice.</summary>
    public Image? Overray;
    public GameObject? LockObject;

    public bool IsLocked => this.Get<Button>() is { Interactable: false };

    public virtual void OnStatusChanged(bool enabled)
    {
    }
}

public class ToggledPulldownItem : PulldownItem
{
    public GameObject? imageOn, imageOff;

    public override void OnStatusChanged(bool enabled)
    {
        GameUtility.SetGameObjectActive(imageOn, enabled);
        GameUtility.SetGameObjectActive(imageOff, !enabled);
    }
}
