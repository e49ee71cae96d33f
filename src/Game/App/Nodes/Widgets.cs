namespace VIDA;

/// <summary>Shows from when until when the dragon-god event is open.</summary>
public class DragonGodPeriodText : Component
{
    public Label? mText;

    /// <summary>Shown when there is no event.</summary>
    [Words] public string mPeriodText = "";
    public bool isHide;

    /// <summary>Counts the days after the last battle too, while its shop is open.</summary>
    public bool isAllTime = true;

    protected override void Awake()
    {
        if (!mText) return;
        var found = isAllTime ? DragonGodParam.GetOpenDragonGod() : DragonGodParam.GetChallengePeriod();
        if (found is not null) mText!.Text = LocalizedText.Get("sys.DRAGONGOD_PERIOD", Written.Date(found.BeginAt), Written.Date(isAllTime ? found.ExitAt : found.EndAt));
        else if (isHide) mText!.GameObject.SetActive(false);
        else if (mPeriodText.Length > 0) mText!.Text = mPeriodText;
    }
}

public class BookmarkToggleButton : Component
{
    public Label? Text;
    public GameObject? OnImage;
    public GameObject? OffImage;
    public GameObject? Shadow;

    public void Activate(bool on)
    {
        GameUtility.SetGameObjectActive(OnImage, on);
        GameUtility.SetGameObjectActive(OffImage, !on);
    }

    public void EnableShadow(bool on) => GameUtility.SetGameObjectActive(Shadow, on);
}

public class Battle_ChainSplash : UIDraft
{
    public RawImage? SplashImage;
}
