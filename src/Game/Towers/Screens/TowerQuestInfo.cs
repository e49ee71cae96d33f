namespace VIDA;

/// <summary>The chosen floor: who waits there, as hurt as the last try has left them, and what it gives.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0)]
public class TowerQuestInfo : Screen
{
    /// <summary>So many floors show their enemies, from the current one on.</summary>
    public int VisibleFloors = 3;
    public GameObject? EnemyTemplate, EnemyTemplateUnKnown;
    public Label? Title, RecommendText, HealText, Notice;

    /// <summary>Shown on floors where a friend's unit may join.</summary>
    public GameObject? Help;
    public TowerQuestDropItemList? Rewards;
    public TowerMissionLine? Task;

    /// <summary>Leads to what is left to do; shown on floors with tasks.</summary>
    public GameObject? MissionButton;

    public override void Activated(int pinID) => Refresh();

    public void Refresh()
    {
        var hub = GameManager.Instance;
        if (hub.FindTowerFloor(GlobalVars.SelectedQuestID) is not { } floor || hub.TowerResuponse.currentFloor is not { } current) return;
        bool cleared = floor.GetQuestParam()?.state == QuestStates.Cleared, hidden = floor.FloorIndex >= current.FloorIndex + VisibleFloors;
        GameObject.Show(floor.GetQuestParam());
        GameUtility.SetText(Title, floor.title);
        GameUtility.SetText(RecommendText, LocalizedText.Get("sys.TOWER_RECOMMENDATION_TEXT", floor.lv, floor.joblv));
        GameUtility.SetText(HealText, floor.hp_recover_rate > 0 ? LocalizedText.Get("sys.TOWER_HEALS", floor.hp_recover_rate) : LocalizedText.Get("sys.TOWER_HEALS_NOT"));
        GameUtility.SetText(Notice, cleared ? LocalizedText.Get("sys.TOWER_CLEAR_CINDITION_02_CLEAR")
            : hidden ? LocalizedText.Get("sys.TOWER_UNKNOWN_TEXT", floor.FloorIndex - VisibleFloors + 1) : "");
        Rewards.OrNull()?.Refresh(floor);
        GameUtility.SetGameObjectActive(Help, floor.can_help);
        Task.ShowTasks(floor.GetQuestParam(), isBehind: cleared);
        GameUtility.SetGameObjectActive(MissionButton, !cleared && floor.GetQuestParam()?.HasMission() == true);
        EnemyTemplate.OrNull()?.ClearCopies();
        EnemyTemplateUnKnown.OrNull()?.ClearCopies();
        if (!cleared && !hidden) ShowEnemies(floor, floor == current ? hub.TowerResuponse : null);
    }

    private void ShowEnemies(TowerFloorParam floor, TowerResuponse? climb)
    {
        var left = climb?.edeck;
        var map = MapOf(floor, climb?.lot_enemies);
        foreach (var (place, unit) in FoesOf(map))
        {
            EnemyTemplate!.AddCopy(unit.UnitData).Get<TowerEnemyListItem>()!.Refresh(unit, left?.ElementAtOrDefault(place));
        }
        foreach (var _ in map.Where(static entry => entry.IsRandSymbol)) EnemyTemplateUnKnown.OrNull()?.AddCopy(static _ => { });
    }

    /// <summary>Who stands on a floor's first map, with those who were drawn.</summary>
    private static JSON_MapEnemyUnit[] MapOf(FloorParamBase floor, RandDeckResult[]? drawn)
    {
        string? text = floor.map is [var map, ..] ? AssetManager.LoadTextData(AssetPath.LocalMap(map.mapSetName)) : null;
        return Jx.JSONParser.parseJSONObject<JSON_MapUnit>(text ?? "")?.ReplacedRandEnemy(drawn, delete_rand_symbol: false) ?? [];
    }

    /// <summary>Who waits on a floor's first map, with their places in its file. Things don't count, nor those who are drawn by lot.</summary>
    internal static IEnumerable<(int Place, Unit Unit)> FoesOf(FloorParamBase floor) => FoesOf(MapOf(floor, null));

    private static IEnumerable<(int Place, Unit Unit)> FoesOf(JSON_MapEnemyUnit[] map)
    {
        foreach (var (place, entry) in map.Index())
        {
            var unit = new Unit();
            if (!entry.IsRandSymbol && unit.Setup(null, new NPCSetting(entry), null, null) && !unit.IsGimmick) yield return (place, unit);
        }
    }
}

/// <summary>Says whom a floor lets in, where it asks for more than levels.</summary>
public class TowerEntryConditoion : Component, IGameParameter
{
    public Label? Text;

    public void UpdateValue()
    {
        var quest = DataSource.FindDataOfClass<QuestParam>(GameObject, null);
        int levels = quest?.EntryCondition is { } limits ? (limits.ulvmin > 0 ? 1 : 0) + (limits.plvmin > 0 ? 1 : 0) : 0;
        string[] others = [.. quest?.GetEntryQuestConditions(titled: false).Skip(levels) ?? []]; // levels stand first
        GameObject.SetActive(others.Length > 0);
        GameUtility.SetText(Text, LocalizedText.Get("sys.TOWER_UNIT_LIMIT", string.Join(", ", others)));
    }
}

/// <summary>What a floor gives on this climb.</summary>
public class TowerQuestDropItemList : Component
{
    public GameObject? ItemTemplate;

    /// <summary>The floor is won, and what it gives lies among the player's things.</summary>
    public bool IsReceived;

    public static IEnumerable<TowerRewardItem> RewardsOf(TowerFloorParam floor) =>
        (GameManager.Instance.FindTowerReward(floor.reward_id)?.GetTowerRewardItem() ?? []).Where(static item => item.visible && item.AsGift is not null);

    public List<GameObject> Refresh(TowerFloorParam floor) => ItemTemplate.Repeat(RewardsOf(floor), (row, reward) =>
    {
        reward.is_new = reward.AsGift is { type: GiftTypes.Artifact } gear && GameManager.Instance.Player.GetArtifactNumByRarity(gear.iname, gear.rarity) <= (IsReceived ? reward.num : 0);
        GameUtility.SetGameObjectActive(row.Get<TowerRewardUI>()!.NewMark, reward.is_new);
    });
}

public class TowerRewardUI : GiftRecieveItem
{
    public GameObject? NewMark;

    protected override GiftRecieveItemData? Bound() => DataSource.FindDataOfClass<TowerRewardItem>(GameObject, null)?.AsGift;
}

/// <summary>A bar for the health that is carried from battle to battle, and a mark for somebody who has none.</summary>
public abstract class TowerHealth : Component
{
    public Slider? mSlider;
    public TowerHPColor? Colour;
    public GameObject? dead;

    public void Show(int health, int most)
    {
        GameUtility.SetGameObjectActive(dead, health <= 0);
        GameUtility.SetGameObjectActive(mSlider, health > 0);
        if (mSlider) mSlider!.Value = (float)health / Math.Max(most, 1);
        Colour.OrNull()?.ChangeValue(health, most);
    }
}

/// <summary>Colours a bar by how full it is.</summary>
public class TowerHPColor : Component
{
    public const float BorderRed = 0.2f;

    public Image? image;
    public Sprite? ColorBlue, ColorGreen, ColorRed;

    public void ChangeValue(int hp, int max)
    {
        float share = (float)hp / Math.Max(max, 1);
        image.OrNull()?.Sprite = share >= 1 ? ColorBlue : share > BorderRed ? ColorGreen : ColorRed;
    }
}

/// <summary>The same for somebody who waits on the chosen floor.</summary>
public class TowerEnemyListItem : TowerHealth
{
    /// <param name="unit">As the map has it.</param>
    /// <param name="left">What an earlier try has left of it.</param>
    public void Refresh(Unit unit, TowerResuponse.EnemyUnit? left)
    {
        int most = unit.MaximumStatus.param.hp;
        Show(left?.hp ?? most, most);
    }
}

/// <summary>The same for the player's unit that is bound.</summary>
public class TowerUnitIsDead : TowerHealth, IGameParameter
{
    /// <summary>For a list that is used outside the tower too.</summary>
    public bool OnlyInTheRoom;

    public void UpdateValue()
    {
        if ((OnlyInTheRoom && !TowerManager.IsOpen) || DataSource.FindDataOfClass<UnitData>(GameObject, null) is not { } unit)
        {
            GameUtility.SetGameObjectActive(dead, false);
            GameUtility.SetGameObjectActive(mSlider, false);
        }
        else Show(TowerResuponse.IsDied_PlayerUnit(unit) ? 0 : GameManager.Instance.TowerResuponse.GetPlayerUnitHP(unit), unit.Status.param.hp);
    }

    protected override void OnEnable() => UpdateValue();
}
