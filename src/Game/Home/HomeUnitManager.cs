using System.Collections;

namespace VIDA;

/// <summary>Shows the unit that keeps the player company at home. It greets, and answers when tapped.</summary>
[Pin(PIN_IN_OPEN_LIST, "ユニットリストを開く", PinTypes.Input, 5)]
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 10)]
[Pin(PIN_IN_CHOSEN, "ユニット選択", PinTypes.Input, 11)]
[Pin(PIN_IN_PLAY_CHANGE, "切り替え演出再生", PinTypes.Input, 12)]
[Pin(PIN_OUT_UNIT_SHOWN, "ユニット選択終了", PinTypes.Output, 50)]
[Pin(PIN_OUT_OPEN_LIST, "ユニットリストを開く", PinTypes.Output, 51)]
public partial class HomeUnitManager : Screen
{
    public const int PIN_IN_OPEN_LIST = 5, PIN_IN_REFRESH = 10, PIN_IN_CHOSEN = 11, PIN_IN_PLAY_CHANGE = 12;
    public const int PIN_OUT_UNIT_SHOWN = 50, PIN_OUT_OPEN_LIST = 51;

    private const string LastChosen = "LAST_SELECT_HOME_UNIT", FirstUnit = "UN_V2_RENN";
    private const float FadeTime = 1;

    public string HOME_UNIT_PREVIEW_ROOT = "HomeUnitPreviewRoot";
    public RawImage? m_BGUnitImage;

    /// <summary>Where the figure stands.</summary>
    public Transform? m_UnitPreviewParent;

    /// <summary>Films the figure for a picture on the screen; without one it stands in the scene itself.</summary>
    public UnitPreviewForRT? m_PreviewWorkObject;
    public Button? ReactionButton;
    public Animator? LoadAnimation;
    public string REACTION_VOICE = "chara_0017";

    private UnitPreview? m_HomeUnitPreview;
    private MySound.Voice? m_UnitVoice;
    private bool m_Initalized;
    private bool m_OpenUnitList;

    public static UnitData? RememberedUnit => GameManager.Instance.Player.FindUnitDataByUnitID(PlayerPrefsUtility.GetString(LastChosen) ?? "") ??
        GameManager.Instance.Player.FindUnitDataByUnitID(FirstUnit);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_OPEN_LIST:
                m_OpenUnitList = true;
                Fire(PIN_OUT_OPEN_LIST);
                break;
            case PIN_IN_REFRESH:
                Refresh(RememberedUnit);
                break;
            case PIN_IN_CHOSEN when m_OpenUnitList:
                m_OpenUnitList = false;
                ShowChosen();
                break;
            case PIN_IN_PLAY_CHANGE:
                PlayChangeUnit();
                break;
        }
    }

    public void Refresh(UnitData? unit)
    {
        if (unit is null)
        {
            DebugUtility.Log("unitが指定されていません.");
            return;
        }
        if (!m_Initalized) MovePreview();
        SetVoice(unit);
        if (m_BGUnitImage) GameManager.Instance.ApplyTextureAsync(m_BGUnitImage, AssetPath.UnitSkinImage2(unit.UnitParam, unit.GetSelectedSkin(), unit.CurrentJobId));
        SetModel(unit);
        if (m_PreviewWorkObject)
        {
            m_PreviewWorkObject!.SetUnitController(m_HomeUnitPreview);
            m_PreviewWorkObject.Refresh();
        }
        PlayUnitVoice(UnitParam.GetCurrentHourVoice());
        Greet(unit);
    }

    public void PlayReaction()
    {
        if (!m_HomeUnitPreview)
        {
            DebugUtility.Log("ユニットが表示されていません.");
            return;
        }
        m_HomeUnitPreview!.PlayAction = true;
        PlayReactionVoice();
        SayNext();
    }

    public void PlayReactionVoice() => PlayUnitVoice(REACTION_VOICE);

    public void PlayUnitVoice(string cueID)
    {
        if (m_UnitVoice is null) DebugUtility.Log("UnitVoiceが存在しません.");
        else m_UnitVoice.Play(cueID, 0, true);
    }

    protected override void Awake() => ReactionButton.OrNull()?.Clicked.Add(PlayReaction);

    protected override void OnDestroy()
    {
        Objects.Destroy(m_HomeUnitPreview.OrNull()?.GameObject);
        StopVoice();
    }

    private void ShowChosen()
    {
        var unit = GameManager.Instance.Player.GetUnitData(GlobalVars.SelectedUnitUniqueID);
        if (unit is null)
        {
            DebugUtility.Log("指定されたiidのユニットがありませんでした.");
            return;
        }
        Refresh(unit);
        PlayerPrefsUtility.SetString(LastChosen, unit.UnitParam.iname);
        GlobalVars.SelectedUnitUniqueID.Set(0);
    }

    private void MovePreview()
    {
        if (m_PreviewWorkObject && GameObjectID.FindGameObject(HOME_UNIT_PREVIEW_ROOT) is { } place)
            m_PreviewWorkObject!.Transform.SetParent(place.Transform.Parent, false);
    }

    private void SetVoice(UnitData unit)
    {
        StopVoice();
        string sheet = unit.GetUnitSkinVoiceSheetName();
        if (sheet.Length == 0) DebugUtility.Log("UnitDataにボイス設定がありません.");
        else m_UnitVoice = new(MySound.VoiceCueSheetName(sheet), sheet, unit.GetUnitSkinVoiceCueName() + "_");
    }

    private void StopVoice()
    {
        m_UnitVoice?.StopAll(FadeTime);
        m_UnitVoice = null;
    }

    private void SetModel(UnitData unit)
    {
        if (!m_UnitPreviewParent) return;
        Objects.Destroy(m_HomeUnitPreview.OrNull()?.GameObject);
        var o = new GameObject("Unit");
        o.SetActive(false);
        m_HomeUnitPreview = o.Add<UnitPreview>();
        m_HomeUnitPreview.DefaultLayer = GameUtility.LayerCH;
        m_HomeUnitPreview.SetupUnit(unit);
        o.Transform.SetParent(m_UnitPreviewParent, false);
        o.SetActive(true);
        StartTask(WaitForModel(m_HomeUnitPreview));
    }

    private IEnumerator WaitForModel(UnitPreview model)
    {
        while (model && model.IsLoading) yield return null;
        if (m_Initalized) Fire(PIN_OUT_UNIT_SHOWN);
        else PlayChangeUnit();
        m_Initalized = true;
    }

    private void PlayChangeUnit()
    {
        if (m_HomeUnitPreview) m_HomeUnitPreview!.PlayAction = true;
        GameUtility.SetAnimatorTrigger(LoadAnimation, "close");
    }
}
