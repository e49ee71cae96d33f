/*
 * Shows the ladder for one RankingType and the player's own entry. ArenaRankingList binds an
 * ArenaPlayer to each copied row, and builds one for the player from the local data, since that
 * panel does not depend on the player being in the ranking. ArenaRankingInfo finds the bound
 * ArenaPlayer when it is enabled and draws it.
 */
namespace VIDA;

/// <summary>The ladder as the hub last heard of it, with the player's own place beside it.</summary>
public class ArenaRankingList : VIDA_ListBase
{
    public ReqBtlColoRanking.RankingTypes RankingType;
    public ListItemEvents? ListItem_Normal, ListItem_Self;
    public GameObject? OwnRankingInfo, DetailWindow;

    public void Refresh()
    {
        ClearItems();
        if (!ListItem_Normal) return;
        var player = GameManager.Instance.Player;
        // Switching the panel off here and on again after binding makes OnEnable run, so that an
        // ArenaRankingInfo on it reads the new data.
        GameUtility.SetGameObjectActive(OwnRankingInfo, false);
        OwnRankingInfo.Show(new ArenaPlayer
        {
            PlayerName = player.Name, PlayerLevel = player.Lv, ArenaRank = player.ArenaRank, battle_at = player.ArenaLastAt,
            SelectAward = player.SelectedAward, Unit = ContestParts.Party.ToUnits(),
        });
        GameUtility.SetGameObjectActive(OwnRankingInfo, true);
        foreach (var entry in GameManager.Instance.GetArenaRanking((int)RankingType))
        {
            // The player's own entry is known by its FUID; without a ListItem_Self it gets the
            // normal row.
            var row = (entry.FUID == player.FUID && ListItem_Self ? ListItem_Self : ListItem_Normal)!.AddCopy(entry, Transform);
            row.GameObject.Show(entry.ViewGuild);
            if (entry.ViewGuild is { } guild) row.Get<SerializeValueBehaviour>()?.list.SetField("guild_id", guild.id);
            row.OnOpenDetail = OnItemDetail;
            AddItem(row);
        }
    }

    public void OnItemDetail(GameObject row) => ArenaPlayerInfo.Open(DetailWindow, DataSource.FindDataOfClass<ArenaPlayer>(row, null));

    protected override void Start()
    {
        base.Start();
        GameUtility.SetGameObjectActive(ListItem_Normal, false);
        Refresh();
    }
}

/// <summary>A row of the ladder. The first three places have medals instead of numbers.</summary>
public class ArenaRankingInfo : Component
{
    private const int Medals = 3;

    public Label? Ranking, PlayerName;

    /// <summary>When the player last fought.</summary>
    public Label? PlayerKOs;
    public ImageArray? ranking_image;

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<ArenaPlayer>(GameObject, null) is not { } player) return;
        bool numbered = player.ArenaRank > Medals;
        // Rank 2 picks image 2 and hides the number; rank 4 picks image 0 and shows the number.
        if (ranking_image) ranking_image!.ImageIndex = numbered ? 0 : player.ArenaRank;
        GameUtility.SetGameObjectActive(Ranking, numbered);
        GameUtility.SetText(Ranking, LocalizedText.Get("sys.RANKING_RANK", player.ArenaRank));
        GameUtility.SetText(PlayerName, player.PlayerName ?? "");
        // Unix time 0 stands for no known battle, and the label then keeps its text.
        if (player.battle_at > GameUtility.UnixtimeToLocalTime(0))
            GameUtility.SetText(PlayerKOs, Written.Moment(player.battle_at));
    }

    protected override void OnEnable() => UpdateValue();
}
