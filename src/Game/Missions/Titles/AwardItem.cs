namespace VIDA;

/// <summary>The title that a player has chosen, wherever a player is shown.</summary>
[Pin(0, "UpdateConfigPlayerInfo", PinTypes.Input, 0)]
public class AwardItem : Screen
{
    private const int PictureWidth = 124;

    /// <summary>Carries a picture for each grade.</summary>
    public GameObject? AwardBG;
    public Label? AwardTxt;

    /// <summary>What the name is written in, for each of those pictures. Without any, it stays as it is.</summary>
    public Color[] Letters = [];
    public PlayerType Type;

    /// <summary>In a list, somebody without a title shows nothing.</summary>
    public bool HidesNone;

    /// <summary>Makes room for a picture that has the name on it.</summary>
    public LayoutElement? Size;

    private AwardParam? mAwardParam;
    private bool IsRefresh;

    public enum PlayerType : byte { Player, Friend, ArenaPlayer, MultiPlayer, ChatPlayer, TowerPlayer, GuildMember, AwardParam = 100 }

    public override void Activated(int pinID)
    {
        if (pinID == 0) Initialize();
    }

    public void Initialize() => IsRefresh = false;

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(AwardBG, false);
        GameUtility.SetGameObjectActive(AwardTxt, false);
    }

    protected override void OnEnable() => Initialize();

    protected override void Update()
    {
        if (IsRefresh) return;
        IsRefresh = true;
        mAwardParam = BoundTitle() is { Length: > 0 } iname ? GameManager.Instance.MasterParam.GetAwardParam(iname) ?? mAwardParam : null;
        int grade = Math.Max(mAwardParam?.grade ?? 0, 0);
        bool isNamed = AwardPictures.Show(AwardBG.OrNull()?.Get<ImageArray>(), mAwardParam, grade);
        if (AwardTxt && grade < Letters.Length) AwardTxt!.Color = Letters[grade];
        if (Size) Size!.MinWidth = isNamed ? 0 : PictureWidth;
        GameUtility.SetText(AwardTxt, !isNamed ? "" : mAwardParam?.name is { Length: > 0 } name ? name : LocalizedText.Get("sys.TEXT_NOT_SELECT"));
        bool shows = mAwardParam is not null || !HidesNone;
        GameUtility.SetGameObjectActive(AwardBG, shows);
        GameUtility.SetGameObjectActive(AwardTxt, shows);
    }

    private string? BoundTitle() => Type switch
    {
        PlayerType.Player => (Bound<PlayerData>() ?? GameManager.Instance.Player).SelectedAward,
        PlayerType.Friend => Bound<FriendData>()?.SelectAward,
        PlayerType.ArenaPlayer => Bound<ArenaPlayer>()?.SelectAward,
        PlayerType.MultiPlayer => Bound<PhotonPlayerData>()?.awardIname,
        PlayerType.ChatPlayer => Bound<ChatPlayerData>()?.award,
        PlayerType.TowerPlayer => Bound<TowerResuponse.TowerRankParam>()?.selected_award,
        PlayerType.GuildMember => Bound<GuildMemberData>()?.Award,
        PlayerType.AwardParam => Bound<AwardParam>()?.iname,
        _ => null,
    };

    private T? Bound<T>() where T : class => DataSource.FindDataOfClass<T>(GameObject, null);
}

public static class AwardPictures
{
    public const string EXTRA_GRADE_IMAGEPATH = "AwardImage/ExtraAwards";

    /// <summary>A title beyond the grades has a picture of its own, with its name on it. Says whether the name is still to be written.</summary>
    public static bool Show(ImageArray? grades, AwardParam? award, int picture)
    {
        if (!grades) return true;
        if (picture < grades!.Images.Length) grades.ImageIndex = Math.Max(picture, 0);
        else if (award?.bg is { Length: > 0 } name && AssetManager.Load<SpriteSheet>(EXTRA_GRADE_IMAGEPATH) is { } sheet) grades.Sprite = sheet.GetSprite(name);
        return picture < grades.Images.Length;
    }
}
