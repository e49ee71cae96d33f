/*
 * Fills both players' rows once at the start and then follows the battle by polling. Fill makes a
 * DispUnit for each place in use; Update goes through that list, binds a place again when its unit
 * has another form, and dims the dead. A tap puts the unit in focus on the battle's target plate
 * and fires a pin. Leaving asks first, then aborts the network and ends the quest.
 */
namespace VIDA;

/// <summary>Shows a spectator who fights whom and how many still stand, tells all about a unit that is tapped, and lets them leave.</summary>
[Pin(PINID_GIVEUP, "Give Up", PinTypes.Input)]
[Pin(PINID_CLOSE_GIVEUP_WINDOW, "Close Give Up Window", PinTypes.Input)]
[Pin(PINID_UNIT, "A unit is tapped", PinTypes.Output)]
public class InGameMenu_Audience : Screen
{
    public const int PINID_GIVEUP = 2, PINID_CLOSE_GIVEUP_WINDOW = 100, PINID_UNIT = 101;

    public GameObject[] Units_1P = [], Units_2P = [];
    public Label? Name1P, Name2P, Lv1P, Lv2P, TotalAtk1P, TotalAtk2P;

    /// <summary>
    /// Holds only places that have a unit, so Update never meets an empty one.
    /// </summary>
    private readonly List<DispUnit> mDispUnitList = [];
    private GameObject? mExitWindow;
    private uint FrameCtr;

    private static SceneBattle? Scene => SceneBattle.Instance.OrNull();

    public override void Activated(int pinID)
    {
        // Each pin other than this one closes the question.
        if (pinID == PINID_GIVEUP) mExitWindow = UIUtility.ConfirmBox(LocalizedText.Get("sys.MULTI_VERSUS_COMFIRM_EXIT"), OnGiveUp, null);
        else
        {
            mExitWindow.OrNull()?.Get<UIDialog>()?.BeginClose();
            mExitWindow = null;
        }
    }

    protected override void Start()
    {
        // Without a battle the rows stay as the scene made them, and Update has nothing to go
        // through.
        if (Scene is not { Battle: not null } scene) return;
        scene.OnQuestEnd += OnQuestEnd;
        Fill(1, Name1P, Lv1P, TotalAtk1P, Units_1P);
        Fill(2, Name2P, Lv2P, TotalAtk2P, Units_2P);
    }

    protected override void OnDestroy()
    {
        if (Scene is { } scene) scene.OnQuestEnd -= OnQuestEnd;
    }

    protected override void Update()
    {
        // Works only in each tenth frame, as nothing here needs to be newer than that.
        if (++FrameCtr % 10 != 0) return;
        foreach (var shown in mDispUnitList)
        {
            var acting = Acting(shown.Unit);
            // Binding and refreshing a whole place is left to a change of form; HP and MP are
            // refreshed for all below.
            if (acting != shown.ActiveUnit) shown.Show(acting);
            shown.Slot.Get<CanvasGroup>()!.Alpha = acting.IsDead ? 0.35f : 1;
            shown.Slot.Get<VIDA_Button>()?.Interactable = !acting.IsDead;
        }
        GameParameter.UpdateValuesOfType(ParameterTypes.UNIT_DTU_HP);
        GameParameter.UpdateValuesOfType(ParameterTypes.UNIT_DTU_MP);
    }

    /// <summary>Units may have changed their form.</summary>
    private static Unit Acting(Unit unit) => Scene?.Battle?.DtuFindActUnit(unit) ?? unit;

    private void Fill(int seat, Label? name, Label? level, Label? strength, GameObject[] slots)
    {
        var player = SceneBattle.StartedPlayer(seat)?.data;
        GameUtility.SetText(name, player?.playerName ?? "");
        GameUtility.SetText(level, player?.playerLv ?? 0);
        var units = Scene!.Battle!.AllUnits.FindAll(unit => unit.OwnerPlayerIndex == seat);
        // A total that is missing or 0 is replaced by one reckoned from the units on the field.
        GameUtility.SetText(strength, player?.totalStatus is > 0 and var told ? told : PartyUtility.CalcTotalCombatPower(units.Select(static unit => unit.UnitData)));
        foreach (var (i, slot) in slots.Index())
        {
            // With three places and two units the third place is hidden. Units beyond the last
            // place are not shown.
            slot.SetActive(i < units.Count);
            if (i >= units.Count) continue;
            var shown = units[i];
            // Bound before Show, so that unit and unit data are both there when Show refreshes the
            // place.
            DataSource.Bind(slot, shown);
            mDispUnitList.Add(new(slot, shown));
            mDispUnitList[^1].Show(Acting(shown));
            Popup.Bind(slot.Get<VIDA_Button>(), () =>
            {
                // The form is looked up at the tap, since it may have changed after the row was
                // filled.
                Scene?.BattleUI.OrNull()?.TargetSub.OrNull()?.SetNoAction(Acting(shown)); // the details are of the unit in focus
                Fire(PINID_UNIT);
            });
        }
    }

    private void OnGiveUp(GameObject? dialog)
    {
        Network.Abort();
        if (Scene is { Battle: not null } scene) scene.ForceEndQuest();
    }

    private void OnQuestEnd() => Activated(PINID_CLOSE_GIVEUP_WINDOW);

    /// <summary>A place in a player's row, its unit, and the form that this one has at the moment.</summary>
    private sealed class DispUnit(GameObject slot, Unit unit)
    {
        public readonly GameObject Slot = slot;
        public readonly Unit Unit = unit;

        /// <summary>
        /// The form bound last, which Update compares with the present one.
        /// </summary>
        public Unit? ActiveUnit { get; private set; }

        public void Show(Unit acting)
        {
            ActiveUnit = acting;
            DataSource.Bind(Slot, acting.UnitData);
            GameParameter.UpdateAll(Slot);
        }
    }
}
