namespace VIDA;

/// <summary>Shows a spectator who fights whom and how many still stand, and lets them leave.</summary>
[Pin(PINID_GIVEUP, "Give Up", PinTypes.Input)]
[Pin(PINID_CLOSE_GIVEUP_WINDOW, "Close Give Up Window", PinTypes.Input)]
public class InGameMenu_Audience : Screen
{
    public const int PINID_GIVEUP = 2, PINID_CLOSE_GIVEUP_WINDOW = 100;

    public GameObject[] Units_1P = [], Units_2P = [];
    public Label? Name1P, Name2P;

    private readonly List<(GameObject Slot, Unit Unit)> mDispUnitList = [];
    private GameObject? mExitWindow;
    private uint FrameCtr;

    private static SceneBattle? Scene => SceneBattle.Instance.OrNull();

    public override void Activated(int pinID)
    {
        if (pinID == PINID_GIVEUP) mExitWindow = UIUtility.ConfirmBox(LocalizedText.Get("sys.MULTI_VERSUS_COMFIRM_EXIT"), OnGiveUp, null);
        else
        {
            mExitWindow.OrNull()?.Get<UIDialog>()?.BeginClose();
            mExitWindow = null;
        }
    }

    protected override void Start()
    {
        if (Scene is not { Battle: not null } scene) return;
        scene.OnQuestEnd += OnQuestEnd;
        Fill(1, Name1P!, Units_1P);
        Fill(2, Name2P!, Units_2P);
    }

    protected override void OnDestroy()
    {
        if (Scene is { } scene) scene.OnQuestEnd = scene.OnQuestEnd - OnQuestEnd ?? (static () => { });
    }

    protected override void Update()
    {
        if (++FrameCtr % 10 != 0) return;
        foreach (var (slot, unit) in mDispUnitList) slot.Get<CanvasGroup>()!.Alpha = (Scene?.Battle?.DtuFindActUnit(unit) ?? unit).IsDead ? 0.35f : 1;
    }

    private void Fill(int seat, Label name, GameObject[] slots)
    {
        var player = SceneBattle.StartedPlayer(seat);
        name.Text = player?.data.playerName ?? "";
        var units = Scene!.Battle!.AllUnits.FindAll(unit => unit.OwnerPlayerIndex == seat);
        foreach (var (i, slot) in slots.Index())
        {
            slot.SetActive(i < units.Count);
            if (i >= units.Count) continue;
            DataSource.Bind(slot, units[i].UnitData);
            GameParameter.UpdateAll(slot);
            mDispUnitList.Add((slot, units[i]));
        }
    }

    private void OnGiveUp(GameObject? dialog)
    {
        Network.Abort();
        if (Scene is { Battle: not null } scene) scene.ForceEndQuest();
    }

    private void OnQuestEnd() => Activated(PINID_CLOSE_GIVEUP_WINDOW);
}
