/*
 * Lists the arena battles that the GameManager holds and fills in their rows. ArenaHistory copies
 * a template row for each battle and binds the battle to it. ArenaHistoryInfo looks that binding
 * up whenever it is enabled and writes texts and images from it. A row's detail event goes back to
 * the same binding to open the opponent's window.
 */
using System.Globalization;

namespace VIDA;

/// <summary>The player's last challenges, and those of others against the player.</summary>
public class ArenaHistory : VIDA_ListBase
{
    public ListItemEvents? ListItem_Normal;
    public GameObject? DetailWindow, EmptyText;

    public void Refresh()
    {
        ClearItems();
        if (!ListItem_Normal) return;
        foreach (var battle in GameManager.Instance.GetArenaHistory())
        {
            var row = ListItem_Normal!.AddCopy(battle, Transform);
            row.GameObject.Show(battle.enemy);
            row.OnOpenDetail = OnItemDetail;
            AddItem(row);
        }
        // Comes after the loop, because IsEmpty has to see the rows that were just added.
        GameUtility.SetGameObjectActive(EmptyText, IsEmpty);
    }

    public void OnItemDetail(GameObject row) => ArenaPlayerInfo.Open(DetailWindow, DataSource.FindDataOfClass<ArenaPlayerHistory>(row, null)?.enemy);

    protected override void Start()
    {
        base.Start();
        // Hidden so that the template itself does not stand in the list as a row.
        GameUtility.SetGameObjectActive(ListItem_Normal, false);
        Refresh();
    }
}

public class ArenaHistoryInfo : Component
{
    public Label? Ranking, created_at, PlayerName, PlayerLevel;

    /// <summary>Each has the good or active case first.</summary>
    public ImageArray? result_image, ranking_delta, history_type;
    public GameObject? NewImage;
    public Color NewColor = new(1, 1, 0, 1), LossColor = new(1, 0, 0, 1);

    public void UpdateValue()
    {
        // Without a bound battle the row keeps what it shows.
        if (DataSource.FindDataOfClass<ArenaPlayerHistory>(GameObject, null) is not { } battle) return;
        int gained = battle.ranking.up;
        GameUtility.SetText(PlayerLevel, battle.enemy?.PlayerLevel ?? 0);
        GameUtility.SetText(PlayerName, battle.enemy?.PlayerName ?? "");
        GameUtility.SetText(created_at, Written.Moment(battle.battle_at), battle.IsNew(), NewColor);
        GameUtility.SetText(Ranking, gained.ToString(CultureInfo.InvariantCulture), gained < 0, LossColor);
        GameUtility.SetGameObjectActive(NewImage, battle.IsNew());
        // A change of 0 hides both number and arrow; -3 shows "-3" with LossColor and the arrow's
        // image 1.
        GameUtility.SetGameObjectActive(Ranking, gained != 0);
        GameUtility.SetGameObjectActive(ranking_delta, gained != 0);
        Choose(result_image, battle.IsWin());
        Choose(history_type, battle.IsAttack());
        Choose(ranking_delta, gained > 0);

        static void Choose(ImageArray? image, bool first) => image.OrNull()?.ImageIndex = first ? 0 : 1;
    }

    protected override void OnEnable() => UpdateValue();
}
