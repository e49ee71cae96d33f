/*
 * Lets the player choose start cells for units and hands the choice on. Start prepares plates and
 * marker and begins loading; from FINISH_LOAD until the go button, touches select a figure or move
 * the selected one. Selection is an index into m_Units, which plates, marker and camera follow
 * through UpdateUnitStatus. OnClickGo refuses shared cells, closes input and keeps the places for
 * a draft or in the player's settings, while tower places are sent with every move. Input waits
 * for m_Ready and stops during m_SyncLoad.
 */
using static VIDA.PlayerPrefsUtility;

namespace VIDA;

/// <summary>
/// The ground of a battle to come, on which the player chooses where each unit begins. Raises "FINISH_LOAD", "FAILED_LOAD",
/// "FINISH_PLACEMENT" and "SAME_POSITION" for the graph of its screen.
/// </summary>
public partial class MultiPlayVersusReady : Widget
{
    private const float MarkHeight = 1.5f, BodyHeight = 0.6f;

    public TargetPlate? TargetTemplate;
    public TargetPlate? TargetObjTemplate;
    public TargetPlate? TargetTrickTemplate;
    public GameObject? TargetParent;
    public GameObject? TargetMarker;
    public VIDA_Button? CameraRotateL;
    public VIDA_Button? CameraRotateR;
    public TouchController? TouchController;
    public VIDA_Button? GoButton;
    public GameObject? QuestObj;

    /// <summary>Everybody in the room stands on one ground, and sees the others move.</summary>
    public bool TowerMode;
    public bool RankMatchMode;

    /// <summary>Places the three units that were picked for this match alone.</summary>
    public bool DraftMode;

    private static MultiPlayVersusReady? instance;

    private readonly List<TacticsUnitController> m_Units = [];
    private QuestParam? m_CurrentQuest;
    /// <summary>
    /// An index into m_Units; -1 while nobody is chosen, as after a reload of the room's figures.
    /// </summary>
    private int m_SelectParty;
    private bool m_Ready;
    private TargetPlate? m_Status, m_StatusObj, m_StatusTrick;
    private GameObject? m_Marker;

    public static MultiPlayVersusReady? Instance => instance.OrNull();

    /// <summary>The ground is there, and nothing is settled yet.</summary>
    public bool IsReady => m_Ready;

    /// <summary>
    /// Null until InitMap has read a map, so StartCells is empty up to then.
    /// </summary>
    public BattleMap? CurrentMap => m_Map.FirstOrDefault();

    /// <summary>
    /// 0 without a player of one's own in the room. Units of the party are set up with the same
    /// number, so comparisons still match.
    /// </summary>
    private static int OwnSeat => PhotonManager.Instance.GetSelfPlayerParameter()?.data.seat ?? 0;
    private List<UnitSetting> StartCells => CurrentMap?.PartyUnitSettings ?? [];

    /// <summary>The number of the start cell at a place; 0 if there is none.</summary>
    public int GetPlacementID(int x, int y) => Math.Max(StartCells.FindIndex(cell => cell.pos == new IntVector2(x, y)), 0);

    public int GetDisplayHeight(Unit unit) => m_Units.Exists(figure => figure.Unit == unit) ? CurrentMap?[unit.x, unit.y]?.height ?? 0 : 0;

    /// <summary>Settles the places. Two units on one cell are refused.</summary>
    public void OnClickGo()
    {
        if (m_SyncLoad || !m_Ready) return;
        if (IsSamePosition())
        {
            Raise("SAME_POSITION");
            return;
        }
        // Closes input before the places are read, so a second click cannot settle them again.
        m_Ready = false;
        VersusDraftList.VersusDraftPartyPlaces.Clear();
        foreach (var (i, figure) in m_Units.Index())
        {
            int place = GetPlacementID(figure.Unit!.x, figure.Unit.y);
            // Draft places are listed in the order of m_Units. Tower places need nothing here,
            // because SendPlacementInfo has stored them at each move.
            if (DraftMode) VersusDraftList.VersusDraftPartyPlaces.Add(place);
            else if (!TowerMode) Keep(m_Slots[i], place);
        }
        if (!DraftMode) Player.SavePlayerPrefs();
        Raise("FINISH_PLACEMENT");
    }

    protected override void Start()
    {
        instance = this;
        m_CurrentQuest = Hub.FindQuest(GlobalVars.SelectedQuestID);
        if (QuestObj && m_CurrentQuest is not null) DataSource.Bind(QuestObj!, m_CurrentQuest);
        GoButton.OrNull()?.AddListener(_ => OnClickGo());
        if (TouchController) TouchController!.OnClick = OnTouchClick;
        (m_Status, m_StatusObj, m_StatusTrick) = (MakePlate(TargetTemplate), MakePlate(TargetObjTemplate), MakePlate(TargetTrickTemplate));
        if (TargetMarker)
        {
            m_Marker = Objects.Copy(TargetMarker!, Vector3.Zero, Quaternion.Identity);
            UpdateMarker(null);
        }
        StartTask(LoadSceneAsync());
        PhotonManager.Instance.onChangePlayerProperty += UpdatePlayer;
    }

    protected override void Update()
    {
        UpdateCamera();
        // isUpdate stays set while the scene or new figures are loading, so a change that comes in
        // meanwhile is handled afterwards.
        if (!m_Ready || !TowerMode || m_SyncLoad || !isUpdate) return;
        isUpdate = false;
        SyncRoomPlayer();
    }

    protected override void OnDestroy()
    {
        if (CurrentMap is { } map) AssetManager.UnloadScene(map.MapSceneName, force: true);
        // A newer screen may have put itself here already, and its entry must remain.
        if (ReferenceEquals(instance, this)) instance = null;
        if (PhotonManager.GetInstanceIfInitialized() is { } room) room.onChangePlayerProperty -= UpdatePlayer;
        Objects.Destroy(m_Camera.OrNull()?.GameObject);
        Objects.Destroy(m_Marker);
        TrickData.ClearEffect();
    }

    private TargetPlate? MakePlate(TargetPlate? template)
    {
        // Templates are optional: a missing one gives no plate, and the code that shows or closes
        // plates allows for that.
        if (!template) return null;
        var plate = Objects.Copy(template!, (TargetParent.OrNull() ?? GameObject).Transform);
        plate.SetTargetArrows(OnNextUnit, OnPrevUnit, true);
        return plate;
    }

    private void OnNextUnit(GameObject? arrow) => StepUnit(1);

    private void OnPrevUnit(GameObject? arrow) => StepUnit(-1);

    private void StepUnit(int by)
    {
        if (m_SyncLoad || !m_Ready) return;
        UpdateUnitStatus(by, lerp: false);
        MySound.Instance.PlaySEOneShot("SE_0002");
    }

    /// <summary>Shows the unit that is so many further on. Things that only stand there are passed over.</summary>
    private void UpdateUnitStatus(int add, bool lerp)
    {
        if (m_Units.Count == 0) return;
        int from = Math.Max(m_SelectParty, 0), at = from;
        // Adding the count keeps the index from going negative: with 4 units, one step back from 0
        // gives 3. The body runs once even for a step of 0, which shows the current figure again.
        // Coming back to the start ends the search when there is nothing else to show.
        do at = (at + add + m_Units.Count) % m_Units.Count;
        while (add != 0 && at != from && m_Units[at].Unit is { IsGimmick: true, IsBreakObj: false });
        m_SelectParty = at;

        var (figure, unit) = (m_Units[at], m_Units[at].Unit!);
        bool isThing = unit is { IsGimmick: true, IsBreakObj: false };
        // Things and fighters have separate plates, so the other one is closed before this one
        // opens.
        var (shown, other) = isThing ? (m_StatusObj, m_Status) : (m_Status, m_StatusObj);
        other.OrNull()?.Close();
        m_StatusTrick.OrNull()?.Close();
        if (shown.OrNull() is { } plate)
        {
            plate.SetNoAction(unit);
            if (!isThing) plate.ResetHpGauge((int)EUnitSide.Player, unit.GetCurrentHP(), unit.GetCurrentHP());
            plate.Open();
            if (!isThing) plate.HideButton();
        }
        UpdateMarker(figure);
        LookAt(figure.Transform.Position, lerp);
    }

    private void CloseUnitStatus()
    {
        m_Status.OrNull()?.Close();
        UpdateMarker(null);
    }

    private void UpdateMarker(TacticsUnitController? figure)
    {
        if (m_Marker.OrNull() is not { } mark) return;
        // As a child of the figure, the marker moves along with it. Without a figure it returns to
        // this widget and is hidden.
        mark.Transform.SetParent(figure.OrNull()?.Transform ?? Transform, keepWorld: false);
        mark.Transform.LocalPosition = Vector3.UnitY * MarkHeight;
        GameUtility.SetLayer(mark, GameUtility.LayerUI, true);
        mark.SetActive(figure is not null);
    }

    private void OnTouchClick(Vector2 screenPosition)
    {
        if (m_SyncLoad || !m_Ready || Camera.Main is not { } camera || CurrentMap is null) return;
        // Bodies are tested before the ground. For the ground, rounding down gives the cell: 3.7
        // becomes 3, and -0.2 becomes -1, which TouchCell rejects.
        if (Touched(camera, screenPosition) is { } touched) TouchCell(touched.Unit!.x, touched.Unit.y);
        else if (Physics.Raycast(camera.ScreenRay(screenPosition), out var hit)) TouchCell((int)MathF.Floor(hit.Point.X), (int)MathF.Floor(hit.Point.Z));
    }

    // A body covers the cells behind it, and whoever touches one means the unit.
    private TacticsUnitController? Touched(Camera camera, Vector2 at)
    {
        // On a view 1080 high, a touch within 54 pixels of a body counts, and the nearest body
        // wins. With none in reach the result is null.
        return m_Units.Where(figure => Distance(figure) < Viewport.Height / 20f).MinBy(Distance);

        float Distance(TacticsUnitController figure)
        {
            var body = camera.ToScreen(figure.Transform.Position + Vector3.UnitY * BodyHeight);
            return Vector2.Distance(new(body.X, body.Y), at);
        }
    }

    private void TouchCell(int x, int y)
    {
        if (x < 0 || y < 0) return;
        var here = m_Units.FindAll(figure => figure.Unit!.x == x && figure.Unit.y == y);
        // A taken cell means selection, not a move, so a touch does not put one figure on top of
        // another. Where several stand together, one's own goes first.
        if (here.Count > 0)
        {
            // With nobody chosen before, the camera jumps instead of gliding, and no sound is
            // played.
            bool first = m_SelectParty < 0;
            m_SelectParty = m_Units.IndexOf(here.Find(static figure => figure.Unit!.OwnerPlayerIndex == OwnSeat) ?? here[0]);
            UpdateUnitStatus(0, lerp: !first);
            if (!first) MySound.Instance.PlaySEOneShot("SE_0005");
            return;
        }
        if (m_SelectParty < 0 || m_Units[m_SelectParty] is not { Unit: { } unit } figure) return;
        // In a shared room, foes and other players' units can be looked at but not moved.
        if (TowerMode && (unit.Side != EUnitSide.Player || unit.OwnerPlayerIndex != OwnSeat)) return;
        if (!StartCells.Exists(cell => cell.pos == new IntVector2(x, y))) return;
        (unit.x, unit.y) = (x, y);
        // The unit's cell has to change first, since the figure's position, the camera and the
        // data sent are all worked out from it.
        CalcPosition(figure);
        UpdateUnitStatus(0, lerp: true);
        MySound.Instance.PlaySEOneShot("SE_0002");
        if (TowerMode) SendPlacementInfo();
    }

    /// <summary>The figure finds the ground by itself.</summary>
    private static void CalcPosition(TacticsUnitController figure) => figure.Transform.Position = GameUtility.RaycastGround(new Vector2(figure.Unit!.x + 0.5f, figure.Unit.y + 0.5f));

    /// <summary>
    /// Counts all figures, whoever owns them: three figures on two cells are refused.
    /// </summary>
    private bool IsSamePosition() => m_Units.DistinctBy(static figure => (figure.Unit!.x, figure.Unit.y)).Count() < m_Units.Count;

    /// <summary>Whoever had the place takes the one that is left for it, so that no two members ever have the same.</summary>
    private void Keep(int slot, int place)
    {
        string key = RankMatchMode ? RANKMATCH_ID_KEY : VERSUS_ID_KEY;
        // Read before anything is written, since it is what the other member receives. With slots
        // 0 and 1 on places 0 and 1, moving slot 0 to place 1 first gives slot 1 place 0, then
        // slot 0 place 1.
        int before = PhotonPlayerData.PlaceOf(slot, RankMatchMode);
        // Runs over every slot of the party, including those without a figure here, as their
        // stored places could clash too.
        for (int other = 0; other < PartyToPlace.MAX_UNIT; other++)
            if (other != slot && PhotonPlayerData.PlaceOf(other, RankMatchMode) == place) Player.SetVersusPlacement(key + other, before);
        Player.SetVersusPlacement(key + slot, place);
    }

    private void Raise(string news) => FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, news);
}
