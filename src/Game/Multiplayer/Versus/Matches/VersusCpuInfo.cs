/*
 * Serves the screens on either side of a versus match: the choice of a machine opponent before it
 * and the result after it. VersusCpuInfo rebuilds its rows on each activation, and a tapped row
 * leaves its opponent in GlobalVars for the battle. VersusResult works once, in Start, from the
 * record of the battle that is still loaded, and hands over to TellBonuses for a win that may earn
 * more.
 */
namespace VIDA;

/// <summary>The opponents that the machine plays, beside the ground and the player's own party.</summary>
[Pin(100, "Refresh", PinTypes.Input), Pin(200, "Selected", PinTypes.Output)]
public class VersusCpuInfo : RoomRows
{
    public GameObject? MapInfo, PartyInfo;

    /// <summary>The grounds of the opponents' marks, the weakest first. What follows keeps its own.</summary>
    public Color[] RankColor = [];

    public override void Activated(int pinID)
    {
        var party = Hub.Player.Partys[(int)PlayerPartyTypes.Versus];
        // One entry for each slot up to MAX_UNIT, in slot order, without skipping any.
        ShowUnits(PartyInfo!, [.. Enumerable.Range(0, party.MAX_UNIT).Select(slot => Hub.Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(slot)))]);
        DataSource.Bind(MapInfo!, Hub.FindQuest(GlobalVars.SelectedQuestID));
        // Has to precede the loop, which adds a row for every opponent each time.
        Clear();
        foreach (var (i, opponent) in Hub.VersusCpuData.Index())
        {
            var row = Add(opponent, OnSelect);
            ShowUnits(row, opponent.Units);
            if (i < RankColor.Length) GameUtility.findChildRecursively(row.Transform, "lank_bg")?.Get<Image>()?.Color = RankColor[i];
            // The position in the list picks the icon, so the order of VersusCpuData matters.
            GameUtility.findChildRecursively(row.Transform, "icon_Lank")?.Get<ImageArray>()?.ImageIndex = i;
        }
        // Comes last, when everything these objects show has been bound.
        foreach (var part in Rows.Append(MapInfo!).Append(PartyInfo!)) GameParameter.UpdateAll(part);
    }

    private void OnSelect(GameObject row)
    {
        // Opponent and flag are both set before the pin fires, so that the steps behind it find
        // them.
        GlobalVars.VersusCpu.Set(Bound<VersusCpuData>(row));
        Hub.IsVSCpuBattle = true;
        Fire(200);
    }
}

/// <summary>How a match ended and what it brought.</summary>
public class VersusResult : Component
{
    public Label? Verdict, Coins, Bonus;

    /// <summary>The words for both. A draw has none.</summary>
    public GameObject? Won, Lost;

    /// <summary>The template of a tile.</summary>
    public GameObject? Rewards;

    /// <summary>Tell why a match ended that nobody had won in the field: nobody might act any more, or one side was gone.</summary>
    public GameObject? NoTurns, LeftAlone;

    protected override void Start()
    {
        // There is no path for a missing scene, battle or record: all three must still exist when
        // this starts.
        var battle = SceneBattle.Instance!.Battle!;
        var record = battle.GetQuestRecord()!;
        GameUtility.SetGameObjectActive(LeftAlone, battle.IsVSForceWin);
        // If the last turn also wipes out a side, the field decided the match and this stays
        // hidden. A forced win rules it out too, so the two reasons never show together.
        GameUtility.SetGameObjectActive(NoTurns, !battle.IsVSForceWin && battle.RemainVersusTurnCount == 0 && !battle.IsAllDead(EUnitSide.Player) && !battle.IsAllDead(EUnitSide.Enemy));
        GameUtility.SetGameObjectActive(Won, record.result == BattleCore.QuestResult.Win);
        GameUtility.SetGameObjectActive(Lost, record.result is not (BattleCore.QuestResult.Win or BattleCore.QuestResult.Draw));
        Verdict!.Text = LocalizedText.Get("sys.VERSUS_VERDICT_" + record.result.ToString().ToUpperInvariant());
        Coins!.Text = $"+{record.multicoin}";
        // Hides the label's parent, so that no "+0" is shown.
        Coins.Transform.Parent!.GameObject.SetActive(record.multicoin > 0);
        var hub = GameManager.Instance;
        // Equal items share one tile: A, B, A becomes A with 2 and B with 1.
        if (GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Tower)
            Rewards.OrNull()?.ShowRewards(record.items.CountBy(static item => item.Iname).Select(static item => (RaidRewardType.Item, item.Key, item.Value)));
        if (record.result == BattleCore.QuestResult.Win && (!hub.IsVSCpuBattle || hub.HasStandIn) && GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Free) TellBonuses(hub);
    }

    private void TellBonuses(GameManager hub)
    {
        // Adds the present win to the stored count: with 2 stored, the bonus for 3 is looked up.
        int inRow = hub.VS_StreakWinCnt_Now + 1;
        var (first, streak) = (hub.IsVSFirstWinRewardRecived ? null : hub.GetVSFirstWinBonus()?.rewards, hub.GetVSStreakWinBonus(inRow, STREAK_JUDGE.Now)?.rewards);
        if ((first ?? streak) is null) return;
        // A bonus that doesn't apply stays null and is dropped by OfType, so the separator appears
        // only between two.
        string?[] words = [first is null ? null : LocalizedText.Get("sys.VERSUS_BONUS_FIRST"), streak is null ? null : LocalizedText.Get("sys.VERSUS_BONUS_STREAK", inRow)];
        Bonus!.Text = string.Join(" · ", words.OfType<string>());
        Bonus.GameObject.SetActive(true);
        Rewards.OrNull()?.ShowRewards((first ?? []).Concat(streak ?? []).Select(static reward => (reward.type.AsReward().AsRaidReward(), reward.iname, reward.num)));
    }
}
