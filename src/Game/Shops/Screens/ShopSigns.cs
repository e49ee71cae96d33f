namespace VIDA;

/// <summary>What somebody says beside the button of a shop.</summary>
public abstract class ShopBtnBaloon : Component
{
    public Image? BaloonChar, BaloonTextLeft, BaloonTextRight;
    public Sprite? CurrentCharSprite, CurrentTextLeftSprite, CurrentTextRightSprite;

    /// <summary>The object that it follows.</summary>
    public string ReverseObjectID = "";

    public void RefreshBaloonImage()
    {
        foreach (var (image, sprite) in new[] { (BaloonChar, CurrentCharSprite), (BaloonTextLeft, CurrentTextLeftSprite), (BaloonTextRight, CurrentTextRightSprite) })
        {
            if (image && sprite) image!.Sprite = sprite;
            GameUtility.SetGameObjectActive(image, true);
        }
    }

    public void UpdatePosition()
    {
        if (ReverseObjectID != "") GameObjectID.FindGameObject<UIProjector>(ReverseObjectID).OrNull()?.ReStart();
    }

    protected override void Start()
    {
        RefreshBaloonImage();
        UpdatePosition();
    }
}

public class LimitedShopBtnBaloon : ShopBtnBaloon;

public class EventShopBtnBaloon : ShopBtnBaloon;

/// <summary>Shows a lock while the button beside it can't be pressed.</summary>
public class LimitedShopLock : Component
{
    public GameObject? LockObject;

    public void UpdateLockState()
    {
        if (this.Get<Button>() is { } button) GameUtility.SetGameObjectActive(LockObject, !button.Interactable);
    }

    protected override void Start() => UpdateLockState();
}

/// <summary>Locks a button while no event shop is announced.</summary>
public class EventShopLock : Component
{
    public GameObject? LockObject;

    // A button that the player hasn't reached yet stays shut all the same.
    protected override void Start()
    {
        bool isOpen = GlobalVars.IsEventShopOpen;
        if (this.Get<Button>() is { } button) isOpen = button.Interactable &= isOpen;
        GameUtility.SetGameObjectActive(LockObject, !isOpen);
    }
}
