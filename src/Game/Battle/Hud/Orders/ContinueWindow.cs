using static VIDA.UIUtility;

namespace VIDA;

/// <summary>Asks a beaten player whether to go on for a few coins. There is one at most.</summary>
public class ContinueWindow : Component
{
    private const string Grow = "sys.CONTINUE_GROW";

    private static Canvas? m_ModalCanvas;

    public Label? Message;
    public Label? CoinNum;
    public Button? ButtonOk;
    public Button? ButtonCancel;

    /// <summary>Gives in as well, and leads to the crew's room, where everybody can grow.</summary>
    public Button? ButtonGrow;

    /// <summary>Stands there instead while more people could have come along: it leads to the party.</summary>
    public Button? ButtonParty;

    /// <summary>Says what would help most.</summary>
    public Label? Hint;

    /// <summary>All about that. Gone while the player is still shown around.</summary>
    public GameObject? Advice;

    /// <summary>Marks items that the player never had.</summary>
    public GameObject? NewItemBadgeTemplate;
    public GameObject? TreasureList;
    public GameObject? TreasureListNode;

    /// <summary>All about what was found. Gone while that is nothing.</summary>
    public GameObject? Spoils;

    private readonly List<GameObject> m_TreasureListNodes = [];
    private Animator? m_Animator;
    private Result m_Result;
    private bool m_Destroy;

    private DialogResultEvent? OnClickOk, OnClickCancel;

    public enum Result
    {
        NONE = 0,
        OK = 1,
        CANCEL = 2,
    }

    public static bool Create(GameObject? res, DialogResultEvent? ok, DialogResultEvent? cancel)
    {
        Destroy();
        if (!res) return false;
        m_ModalCanvas = UIUtility.PushCanvas();
        var window = Objects.Copy(res!, m_ModalCanvas.Transform).Get<ContinueWindow>();
        if (window is null)
        {
            Destroy();
            return false;
        }
        (window.OnClickOk, window.OnClickCancel) = (ok, cancel);
        BackHandler.StayOpen(window.GameObject); // whoever takes a step back, just as somebody falls, would else lose the battle
        window.Open();
        return true;
    }

    public static void Destroy()
    {
        if (m_ModalCanvas) Objects.DestroyNow(m_ModalCanvas!.GameObject); // its own canvas, whatever lies on top by now
        m_ModalCanvas = null;
    }

    public static void ForceClose() => m_ModalCanvas.OrNull()?.InChildren<ContinueWindow>(inactive: true)?.Close(true);

    /// <summary>What it costs to go on, and what the player has.</summary>
    internal static void Tell(Label? message, Label? coins)
    {
        GameUtility.SetText(message, LocalizedText.Get("sys.CONTINUE_MSG", Cost()));
        GameUtility.SetText(coins, GameManager.Instance.Player.Coin);
    }

    public void Open() => (m_Result, m_Destroy) = (Result.NONE, false);

    public void Close(bool destroy)
    {
        if (m_Animator) m_Animator!.SetBool("open", false);
        m_Destroy = destroy;
    }

    public bool IsClosed() => m_Animator.OrNull() is not { ClipCount: > 0 } animator || !animator.GetBool("open") && animator.State().Is("closed");

    public bool IsOpend() => m_Animator.OrNull() is not { ClipCount: > 0 } animator || animator.GetBool("open") && animator.State().Is("opened");

    protected override void Start()
    {
        m_Animator = this.Get<Animator>();
        if (m_Animator) m_Animator!.SetBool("open", true);
        Tell(Message, CoinNum);
        ConfigWindow.SetupTreasureList(TreasureList, TreasureListNode, NewItemBadgeTemplate, GameObject, m_TreasureListNodes, null);
        GameUtility.SetGameObjectActive(Spoils, m_TreasureListNodes.Count > 0);
        ButtonOk.OrNull()?.AddClickListener(OnClickButton);
        ButtonCancel.OrNull()?.AddClickListener(OnClickButton);
        ButtonGrow.OrNull()?.AddClickListener(OnClickButton);
        ButtonParty.OrNull()?.AddClickListener(OnClickButton);
        string hint = FindHint();
        GameUtility.SetText(Hint, LocalizedText.Get(hint));
        GameUtility.SetGameObjectActive(ButtonGrow, hint == Grow);
        GameUtility.SetGameObjectActive(ButtonParty, hint != Grow);
        GameUtility.SetGameObjectActive(Advice, !GameManager.Instance.IsTutorial);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Update()
    {
        if (!m_Destroy || !IsClosed()) return;
        m_Destroy = false;
        if (m_Result == Result.OK) OnClickOk?.Invoke(GameObject);
        else if (m_Result == Result.CANCEL) OnClickCancel?.Invoke(GameObject);
        Destroy();
    }

    // Another pair of hands helps at once, and more than a level or two. Only rooms that show the lost quest again can lead on to its party.
    private static string FindHint()
    {
        if (SceneBattle.Instance.OrNull()?.Battle is not { } battle || battle.GetQuest() is not { questParty: null } quest
            || HomeWindow.GetRestorePoint() is not (RestorePoints.QuestList or RestorePoints.EventQuestList)) return Grow;
        var player = GameManager.Instance.Player;
        int members = battle.Player.Count(unit => unit.IsPartyMember && unit != battle.Friend);
        int welcome = (player.Units ?? []).Count(unit => quest.IsUnitAllowed(unit) && quest.IsEntryQuestCondition(unit));
        if (members < player.FindPartyOfType(PlayerPartyTypes.Normal).MAX_MAINMEMBER && welcome > members) return "sys.CONTINUE_ROOM";
        return battle.Friend is null && quest.UseSupportUnit ? "sys.CONTINUE_FRIEND" : Grow;
    }

    private static int Cost()
    {
        var fix = MasterParam.Current!.FixParam;
        return SceneBattle.Instance.OrNull()?.Battle switch
        {
            { IsMultiTower: true } => fix.ContinueCoinCostMultiTower,
            { IsMultiPlay: true } => fix.ContinueCoinCostMulti,
            _ => fix.ContinueCoinCost,
        };
    }

    private void OnClickButton(GameObject go)
    {
        if (m_Destroy) return; // the first answer counts, also while the window still closes
        Close(true);
        m_Result = ButtonOk && go == ButtonOk!.GameObject ? Result.OK : Result.CANCEL;
        if (ButtonGrow && go == ButtonGrow!.GameObject) UnitManagementWindow.AwaitAfterBattle();
        if (ButtonParty && go == ButtonParty!.GameObject) QuestPreview.AwaitPartyAfterBattle();
    }
}
