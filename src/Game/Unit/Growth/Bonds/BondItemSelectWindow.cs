/*
 * Collects shards, and other items that count as shards, for the next level of a bond. The chosen
 * amounts live in the num of each piece, which the rows, the limits and the final request all go
 * by. Init must run just once, since it only adds to mChoices; after that Fill, the sliders and
 * the clear button set num and call Refresh to show the result. The OK button leads through Ask
 * and a confirmation window to BondTop.Raise.
 */
namespace VIDA;

/// <summary>Chooses the shards for a bond's next level: for each friend its own, or what stands in for them.</summary>
[Pin(PIN_OUT_QUEST, "入手クエストが選択された", PinTypes.Output)]
public class BondItemSelectWindow : Popup
{
    public const string PATH = "UI/Bond/BondItemSelect";
    public const int PIN_OUT_QUEST = 104;

    public UnitLevelUpListItem PieceTemplate;
    public GrowthRow ItemTemplate;
    public Label Gains, HelpText, Cost, QuestTitle;
    public DropQuestList Quests;
    public VIDA_Button OkButton, UseMaxButton, UseClearButton;

    /// <summary>
    /// Matches mRows by index. All rows of a friend hold the same Friend object, and the same item
    /// can occur under several friends.
    /// </summary>
    private readonly List<(BondLvUpMaterials Friend, int Need, BondUsePiece Piece)> mChoices = [];
    private List<UnitLevelUpListItem> mRows = [];

    /// <summary>What filling up may take.</summary>
    private List<string> checkItemList = [];
    private BondGroupBuffDetaillParam mLevel;
    private BondTop mRoom;

    public void Init(BondTop room)
    {
        mRoom = room;
        var group = room.SelectBondGroup!;
        int next = (group.GetBondData?.Lv ?? 0) + 1;
        // A next level has to exist here, as the lines below read mLevel straight away.
        mLevel = group.GetGroupBuffParam!.Buffs.Find(level => level.Level == next)!;
        foreach (var need in mLevel.GetBondPieceParam?.Materials ?? [])
        {
            // Fetched once for each need and kept, because the amounts chosen later are written
            // into its pieces.
            var friend = need.GetBondLvUpMaterials();
            // Items that the master data lacks, or whose IsExpire is set, get no row.
            mChoices.AddRange(friend.mats.Where(static piece => Master.GetItemParam(piece.iname) is { IsExpire: false }).Select(piece => (friend, need.Num, piece)));
        }
        checkItemList = PlayerPrefsUtility.HasKey(PlayerPrefsUtility.PREFS_KEY_BOND_CHECK_ITEM)
            ? [.. PlayerPrefsUtility.GetString(PlayerPrefsUtility.PREFS_KEY_BOND_CHECK_ITEM)!.Split(',')]
            : [.. AllPieces.Distinct()];
        mRows = PieceTemplate.Repeat(mChoices, (row, choice) =>
        {
            row.Count.OnChange = count => OnSelectUseNumChanged(choice, count);
            // Set before the handler is added, so that opening the window doesn't save the ticks
            // again.
            row.CheckUseMax.IsOn = checkItemList.Contains(choice.Piece.iname);
            row.CheckUseMax.Changed.Add(isOn => OnCheckToggle(isOn, choice.Piece.iname));
            row.Item.OnClick(() => ShowQuests(choice.Piece));
        });
        // Needs at least one choice, whose quests are shown until the player presses another row.
        ShowQuests(mChoices[0].Piece);
        ItemTemplate.Repeat(Items, static (row, item) => row.ShowNeed(Master.GetItemParam(item.Iname)!, item.Num));
        Gains.Text = mLevel.Expr;
        Cost.Text = Written.Number(mLevel.NeedGoldNum);
        // Comes last because it ends in Refresh, which goes through mRows and mLevel.
        Fill();
    }

    // What is ticked counts for all bonds, so whoever unticks one thing here must not find the next bond without any.
    private static IEnumerable<string> AllPieces =>
        from level in Master.BondPieceParams ?? []
        from need in level.Materials
        where Master.ContainsUnitID(need.UnitIname)
        from piece in need.GetBondLvUpMaterials().mats
        select piece.iname;

    protected override void Awake()
    {
        base.Awake();
        Bind(UseMaxButton, Fill);
        Quests.OnQuestChosen = () =>
        {
            Close();
            Fire(PIN_OUT_QUEST);
        };
        Bind(UseClearButton, () =>
        {
            foreach (var choice in mChoices) choice.Piece.num = 0;
            Refresh();
        });
        Bind(OkButton, () =>
        {
            // A friend has a row for each of its pieces, so without Distinct it would be sent
            // several times.
            BondLvUpMaterials[] friends = [.. mChoices.Select(static choice => choice.Friend).Distinct()];
            BondConvertPieceWindow.Ask(friends, this, () => Open<BondItemSelectWindowConfirm>(BondItemSelectWindowConfirm.PATH, this)?.Refresh(friends, Items, () =>
            {
                Close();
                // The amounts are read only now, after the confirmation, from the friends whose
                // pieces the sliders wrote to.
                mRoom.Raise(Array.ConvertAll(friends, static friend => new JSON_BondLvUpMaterials { iname = friend.iname, mats = friend.GetJsonBondUsePieceList() }));
            }));
        });
    }

    private IEnumerable<(string Iname, int Num)> Items => mLevel.NeedItems;

    private void ShowQuests(BondUsePiece piece)
    {
        var item = Master.GetItemParam(piece.iname)!;
        QuestTitle.Text = LocalizedText.Get("sys.UE_WHERE_FOUND", item.name);
        Quests.RefreshGainedQuests(item);
    }

    /// <summary>Whatever won't keep comes first, then everybody's own shards, and then what stands in for them.</summary>
    private void Fill()
    {
        // MostOf takes account of what other rows hold, so old amounts must go before the first
        // new one is worked out.
        foreach (var choice in mChoices) choice.Piece.num = 0;
        // False sorts before true, so items with IsLimited lead, followed by the first piece of
        // each friend's mats. Ties go to the lower rate, then to the item of which the player has
        // more.
        var order = from choice in mChoices
                    where checkItemList.Contains(choice.Piece.iname)
                    orderby !Master.GetItemParam(choice.Piece.iname)!.IsLimited, choice.Friend.mats[0] != choice.Piece, choice.Piece.rate, Player.GetItemAmount(choice.Piece.iname) descending
                    select choice;
        // Each amount lowers what is left for later rows: if two friends need 4 each of a shared
        // item at rate 1 and 6 are held, the first gets 4 and the second 2.
        foreach (var choice in order) choice.Piece.num = MostOf(choice);
        Refresh();
    }

    /// <summary>One thing may stand in for several friends, and is ticked for all of them.</summary>
    private void OnCheckToggle(bool isCheck, string iname)
    {
        if (isCheck) checkItemList.Add(iname);
        else checkItemList.RemoveAll(other => other == iname);
        foreach (var (row, choice) in mRows.Zip(mChoices)) GameUtility.SetToggle(row.CheckUseMax, checkItemList.Contains(choice.Piece.iname));
        // The whole list is saved, including ticked items that have no row for this bond.
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_BOND_CHECK_ITEM, string.Join(',', checkItemList), true);
        Refresh();
    }

    private void OnSelectUseNumChanged((BondLvUpMaterials Friend, int Need, BondUsePiece Piece) choice, int count)
    {
        // Rounded down to a multiple of the rate, since a part of it makes no shard: 7 at rate 3
        // becomes 6. MostOf gives a multiple too, so the clamp keeps that rule.
        choice.Piece.num = Math.Clamp(count / choice.Piece.rate * choice.Piece.rate, 0, MostOf(choice));
        Refresh();
    }

    /// <summary>As many as the friend still needs and no other friend has.</summary>
    private int MostOf((BondLvUpMaterials Friend, int Need, BondUsePiece Piece) choice)
    {
        var piece = choice.Piece;
        // Counts the same item in other rows only; the amount in this row is the one being worked
        // out and must not limit itself.
        int elsewhere = mChoices.Where(other => other.Piece != piece && other.Piece.iname == piece.iname).Sum(static other => other.Piece.num);
        // Need counts shards while num counts items, hence the rate. With 10 needed, a
        // TotalPieceNum of 4 and rate 3, 18 are wanted; if 20 are held and another friend has 6,
        // the 14 left round down to 12, and 12 is the result.
        int wanted = (choice.Need - choice.Friend.TotalPieceNum(piece.iname)) * piece.rate;
        return Math.Min(wanted, (Player.GetItemAmount(piece.iname) - elsewhere) / piece.rate * piece.rate);
    }

    private void Refresh()
    {
        foreach (var (row, choice) in mRows.Zip(mChoices))
        {
            var item = Master.GetItemParam(choice.Piece.iname)!;
            int given = choice.Friend.TotalPieceNum("");
            row.Item.Show(item, Written.Of(given, choice.Need));
            row.Item.Amount!.Color = given < choice.Need ? row.Item.ShortColor : row.Item.EnoughColor;
            GameUtility.SetText(row.Item.Detail, LocalizedText.Get(choice.Piece.rate > 1 ? "sys.BOND_CAUTION_TEXT" : "sys.BOND_FRAGMENT_PLAYER_AMOUNT", choice.Piece.rate > 1 ? choice.Piece.rate : Player.GetItemAmount(item.iname)));
            int most = MostOf(choice);
            // Math.Max keeps the range from ending below the amount already chosen.
            row.Count.Show(choice.Piece.num, Math.Max(most, choice.Piece.num), most > choice.Piece.num);
        }
        // Gold is named before missing shards or items. The text also decides whether OkButton
        // works, so any other hint put here would disable it.
        HelpText.Text = Player.Gold < mLevel.NeedGoldNum ? LocalizedText.Get("sys.GOLD_NOT_ENOUGH")
            : mChoices.Exists(static choice => choice.Friend.TotalPieceNum("") < choice.Need) || Items.Any(static item => Player.GetItemAmount(item.Iname) < item.Num) ? LocalizedText.Get("sys.ITEM_NOT_ENOUGH")
            : "";
        OkButton.Interactable = HelpText.Text == "";
        UseMaxButton.Interactable = mRows.Exists(static row => row.CheckUseMax.IsOn);
    }
}
