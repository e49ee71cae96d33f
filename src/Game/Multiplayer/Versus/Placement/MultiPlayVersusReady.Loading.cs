/*
 * Builds the placement scene step by step as a coroutine. LoadSceneAsync downloads the quest,
 * reads its maps, sets up the camera, loads the ground, and then adds figures, traps and cell
 * colours before it opens the screen to input through m_Ready. The party loaders differ by mode
 * but all give a list of units, which AddFigures turns into visible figures in m_Units. AddFigures
 * and UpdateGridColor serve again when the crew of a room changes.
 */
using System.Collections;

namespace VIDA;

// The ground comes first, then the figures of all who fight on it.
public partial class MultiPlayVersusReady
{
    private readonly List<BattleMap> m_Map = [];
    /// <summary>
    /// OnClickGo reads this with a figure's index in m_Units, so both lists have to keep the same
    /// order.
    /// </summary>
    private readonly List<int> m_Slots = []; // of the party, for each figure
    private TacticsSceneSettings? m_SceneRoot;

    private PartyData PartyToPlace => Player.Partys[(int)(RankMatchMode ? PlayerPartyTypes.RankMatch : PlayerPartyTypes.Versus)];

    private IEnumerator LoadSceneAsync()
    {
        DownloadUtility.DownloadQuestBase(m_CurrentQuest);
        DownloadUtility.DownloadQuestMaps(m_CurrentQuest, false);
        yield return Fetch();
        InitMap();
        if (CurrentMap is not { } map)
        {
            // m_Ready stays false on failure, so touches, arrows and the go button do nothing.
            Raise("FAILED_LOAD");
            yield break;
        }
        // Needs the map's size, but not yet the ground. UpdateCamera waits for m_SceneRoot, and
        // the camera is first put in place after the ground has loaded.
        InitCamera();
        yield return GroundLoader.Load(map, root => m_SceneRoot = root);
        if (!m_SceneRoot)
        {
            Raise("FAILED_LOAD");
            yield break;
        }

        UpdateCameraPosition();
        // The modes are tested in this order: with several flags set, the tower goes before ranked
        // matches, and those before drafts.
        yield return AddFigures(TowerMode ? LoadMultiTower() : RankMatchMode ? LoadRankMatchParty() : DraftMode ? LoadVersusDraftParty() : LoadVersusParty());
        yield return ShowTraps(map);
        UpdateGridColor();
        // Without a figure of one's own the search gives -1, and the first figure is chosen
        // instead.
        m_SelectParty = Math.Max(m_Units.FindIndex(static figure => figure.Unit!.OwnerPlayerIndex == OwnSeat), 0);
        UpdateUnitStatus(0, lerp: false);
        // Set before the event is raised, so that whoever hears it finds IsReady true.
        m_Ready = true;
        Raise("FINISH_LOAD");
    }

    private static IEnumerator Fetch()
    {
        if (!AssetDownloader.isDone) AssetDownloader.StartDownload(false);
        while (!AssetDownloader.isDone) yield return null;
    }

    private void InitMap()
    {
        var battle = new BattleCore();
        foreach (var param in m_CurrentQuest?.map ?? [])
        {
            var map = new BattleMap();
            // Stops at the first map that cannot be read. If that is the very first, or there is
            // no quest, CurrentMap stays null and loading fails.
            if (!map.Initialize(battle, param)) break;
            m_Map.Add(map);
        }
    }

    private IEnumerator AddFigures(List<Unit> units)
    {
        foreach (var unit in units) DownloadUtility.DownloadUnit(unit, false);
        yield return Fetch();
        // Substitutes and units that have not entered get no figure. All figures are made before
        // the wait, so they load side by side.
        var made = units.FindAll(static unit => unit is { IsEntry: true, IsSub: false }).ConvertAll(MakeFigure);
        while (!made.TrueForAll(static figure => figure.IsLoadedPartially)) yield return null;
        foreach (var figure in made)
        {
            if (figure.Unit is { IsBreakObj: true } thing)
            {
                // Breakable things have a model for each further stage: with a search value of 3,
                // stages 1 and 2 are loaded.
                for (int stage = 1; stage < thing.UnitParam.search; stage++)
                    if (figure.LoadAddModels(stage))
                        while (figure.IsLoading) yield return null;
                figure.ReflectDispModel();
            }
            figure.SetVisible(true);
        }
        // Added last, so that nothing walking through m_Units meets a figure that is still
        // loading.
        m_Units.AddRange(made);
    }

    private TacticsUnitController MakeFigure(Unit unit)
    {
        var figure = new GameObject(unit.UnitParam.iname).Add<TacticsUnitController>();
        figure.SetupUnit(unit);
        figure.KeepUnitHidden = true;
        figure.Transform.SetParent(m_SceneRoot!.Transform);
        // Needs the unit from SetupUnit, whose cell decides the position.
        CalcPosition(figure);
        return figure;
    }

    private List<Unit> LoadVersusParty() => LoadPartyUnit(PlayerPartyTypes.Versus);

    private List<Unit> LoadRankMatchParty() => LoadPartyUnit(PlayerPartyTypes.RankMatch);

    private List<Unit> LoadPartyUnit(PlayerPartyTypes type)
    {
        var party = Player.Partys[(int)type];
        // Empty slots are left out: with units in slots 0 and 2 this holds 0 and 2. The lookups
        // below rely on that when they treat each unit as present.
        m_Slots.AddRange(Enumerable.Range(0, Hub.GetVSTeamSize(party)).Where(slot => Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(slot)) is not null));
        return Stand([.. m_Slots.Select(slot => Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(slot))!)], [.. m_Slots.Select(slot => PhotonPlayerData.PlaceOf(slot, RankMatchMode))]);
    }

    private List<Unit> LoadVersusDraftParty()
    {
        var units = VersusDraftList.VersusDraftPartyUnits;
        // Drafted units have no stored places, so they ask for cells 0, 1, 2 and so on in their
        // order.
        return Stand(units, [.. Enumerable.Range(0, units.Count)]);
    }

    private List<Unit> Stand(List<UnitData> party, int[] wishes)
    {
        var units = new List<Unit>();
        // Wishes and party run in parallel, so i names the unit that gets the place. A negative
        // place means there is no cell for it, and the unit is left out.
        foreach (var (i, place) in StartPlaces.Fit(wishes, StartCells.Count).Index())
        {
            if (place < 0) DebugUtility.LogError("MultiPlayVersusReady:LoadPartyUnit() -> Error!!!! partyindex is Invalid!!!");
            else if (SetUp(party[i], StartCells[place], OwnSeat) is { } unit) units.Add(unit);
        }
        return units;
    }

    private static Unit? SetUp(UnitData? data, UnitSetting cell, int owner)
    {
        var unit = new Unit();
        if (!unit.Setup(data, cell)) return null;
        unit.OwnerPlayerIndex = owner;
        return unit;
    }

    /// <summary>Traps that lie there from the start, as far as they show.</summary>
    private IEnumerator ShowTraps(BattleMap map)
    {
        if (map.TrickSettings.Count == 0) yield break;
        var request = AssetManager.LoadAsync<QuestAssets>("UI/QuestAssets");
        while (request is { isDone: false }) yield return null;
        // Without the marker assets the traps are left undrawn, and loading goes on.
        if (request?.asset is not QuestAssets assets) yield break;
        foreach (var trap in map.TrickSettings) TrickData.EntryEffect(trap.mId, trap.mGx, trap.mGy, trap.mTag);
        TrickData.UpdateMarker(m_SceneRoot!.Transform, assets.TrickMarkerIds.Zip(assets.TrickMarkerGos).ToDictionary(static one => one.First, static one => one.Second), assets.TrickMarker);
    }

    private void UpdateGridColor()
    {
        if (CurrentMap is not { } map || m_SceneRoot.OrNull() is not { } ground) return;
        var (cells, colors) = (new GridMap<Color32>(map.Width, map.Height), GameSettings.Instance.Colors);
        // A later colour replaces an earlier one on the same cell. Foes of the tower have owner 0
        // and can pass the test for other players' figures, so the enemy colour has to come last.
        foreach (var cell in StartCells) cells.set(cell.pos.x, cell.pos.y, colors.WalkableArea);
        foreach (var figure in m_Units)
            if (figure.Unit!.OwnerPlayerIndex != OwnSeat) cells.set(figure.Unit.x, figure.Unit.y, colors.Helper);
        foreach (var foe in map.NPCUnitSettings ?? []) cells.set(foe.pos.x, foe.pos.y, colors.Enemy);
        ground.ShowGridLayer(0, cells, mask: true);
    }
}
