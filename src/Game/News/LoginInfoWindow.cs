using System.Collections;
using System.Globalization;
using SelectScene = VIDA.LoginInfoParam.SelectScene;

namespace VIDA;

/// <summary>The poster that greets the player at home, each once, with a button to what it shows.</summary>
[Pin(PIN_INPUT_PLAYMOVIE, "MoiveStart", PinTypes.Input)]
[Pin(PIN_INPUT_URLJUMP, "Url Load", PinTypes.Input)]
[Pin(PIN_OUTPUT_URLJUMP, "Url Load End", PinTypes.Output)]
[Pin((int)SelectScene.None, "None", PinTypes.Output)]
[Pin((int)SelectScene.Gacha, "Gacha", PinTypes.Output)]
[Pin((int)SelectScene.LimitedShop, "LimitedShop", PinTypes.Output)]
[Pin((int)SelectScene.EventQuest, "EventQuest", PinTypes.Output)]
[Pin((int)SelectScene.TowerQuest, "TowerQuest", PinTypes.Output)]
[Pin((int)SelectScene.BuyShop, "BuyCoin", PinTypes.Output)]
public class LoginInfoWindow : Screen
{
    public const int PIN_INPUT_PLAYMOVIE = 10, PIN_INPUT_URLJUMP = 12, PIN_OUTPUT_URLJUMP = 13;

    public Button? Move, CloseBtn;
    public Label? MoveBtnText;

    /// <summary>Shown for a notice that has a page, or a film.</summary>
    public GameObject? Url, Movie;
    public Image? InfoImage;

    /// <summary>Keeps the window away for the rest of the day.</summary>
    public Toggle? CheckToggle;

    private LoginInfoParam? mNotice;

    /// <summary>Whether there is one that the player hasn't seen as often as it should be.</summary>
    public static bool HasNew => GameManager.Instance.MasterParam.GetActiveLoginInfos() is [{ priority: > 0 }, ..];

    /// <summary>The first of those that have priority, which counts as shown once more; else any.</summary>
    public static LoginInfoParam? Choose(LoginInfoParam[]? notices)
    {
        if (notices is not [var first, ..]) return null;
        if (first.priority <= 0) return notices[Random.Shared.Next(notices.Length)];
        PlayerPrefsUtility.SetInt(first.CountKey, PlayerPrefsUtility.GetInt(first.CountKey, 0) + 1, true);
        return first;
    }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_PLAYMOVIE) PlayMovie(fade: true);
        if (pinID != PIN_INPUT_URLJUMP) return;
        FlowNode_Variable.Set(LoginNewsInfo.URL_KEY, mNotice?.url);
        Fire(PIN_OUTPUT_URLJUMP);
    }

    protected override void Awake()
    {
        Move.OrNull()?.Interactable = false;
        GameUtility.SetGameObjectActive(Url, false);
        GameUtility.SetGameObjectActive(Movie, false);
        GameUtility.SetGameObjectActive(InfoImage, false);
        CheckToggle.OrNull()?.Changed.Add(static hidden =>
            GameUtility.setLoginInfoRead(hidden ? TimeManager.ServerTime.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture) : ""));
        CheckToggle.OrNull()?.IsOn = true; // one a day, unless somebody wants more
    }

    protected override void Start()
    {
        mNotice = Choose(GameManager.Instance.MasterParam.GetActiveLoginInfos());
        if (mNotice is null)
        {
            Fire((int)SelectScene.None);
            return;
        }
        GameUtility.SetGameObjectActive(Url, !string.IsNullOrEmpty(mNotice.url));
        GameUtility.SetGameObjectActive(Movie, !string.IsNullOrEmpty(mNotice.movie));
        Refresh(mNotice.scene);
        if (mNotice.path?.Split('/') is [{ Length: > 0 } sheet, { Length: > 0 } sprite, ..]) StartTask(LoadImages(sheet, sprite));
        if (mNotice is { movie_compel: true, priority: not 0 }) PlayMovie(fade: false);
    }

    private IEnumerator LoadImages(string sheet, string sprite)
    {
        var load = AssetManager.LoadAsync<SpriteSheet>("LoginInfo/" + sheet);
        while (load is { isDone: false }) yield return null;
        if ((load?.asset as SpriteSheet)?.GetSprite(sprite) is not { } picture || !InfoImage) yield break;
        InfoImage!.Sprite = picture;
        InfoImage.GameObject.SetActive(true);
    }

    private void Refresh(SelectScene scene)
    {
        GameUtility.SetText(MoveBtnText, LocalizedText.Get(scene switch
        {
            SelectScene.Gacha => "sys.TEXT_LOGININFO_GACHA",
            SelectScene.LimitedShop => "sys.TEXT_LOGININFO_LIMITEDSHOP",
            SelectScene.EventQuest => "sys.TEXT_LOGININFO_EVENTQUEST",
            SelectScene.TowerQuest => "sys.TEXT_LOGININFO_TOWERQUEST",
            SelectScene.BuyShop => "sys.TEXT_LOGININFO_BUYCOIN",
            _ => "sys.OK",
        }));
        Move.OrNull()?.Clicked.Add(() => OnMoveScene(scene));
        Move.OrNull()?.Interactable = true;
        if (scene != SelectScene.None) return;
        Move.OrNull()?.GameObject.SetActive(false); // it would close the window, as the other does
        GameUtility.SetText(CloseBtn.OrNull()?.InChildren<Label>(), LocalizedText.Get("sys.OK"));
        OtherLook.Wear(CloseBtn, on: true);
    }

    private void OnMoveScene(SelectScene scene)
    {
        if (scene == SelectScene.EventQuest && BannerWays.IsLocked(UnlockTargets.EventQuest)) return;
        if (scene == SelectScene.TowerQuest && BannerWays.IsLocked(UnlockTargets.TowerQuest)) return;
        if (scene == SelectScene.Gacha) GlobalVars.SelectedGachaTableId = mNotice?.sval;
        Fire((int)scene);
    }

    private void PlayMovie(bool fade)
    {
        if (mNotice is not { movie.Length: > 0 }) return;
        var film = GameObject.RequireComponent<FlowNode_StreamingMovie>();
        film.FileName = mNotice.movie;
        film.AutoFade = fade;
        film.RetryText = "sys.CONFIRM_MOVIE_RETRY";
        film.ReplayText = "sys.CONFIRM_MOVIE_REPLAY";
        film.OnActivate(FlowNode_StreamingMovie.PIN_PLAY);
    }
}
