namespace Server.Tests;

/// <summary>
/// A day in a player's life. The client changes things ahead of the server and then takes only what each answer brings;
/// after every one, both must hold the same player.
/// </summary>
public class DayTests : ClientTest
{
    private const string Quest = "QE_ST_01_01", Tool = "IT_TOOL_CLAY", Postcard = "IT_POSTCARD";

    private static GameManager Hub => GameManager.Instance;
    private static PlayerData Player => Hub.Player;
    private static UnitData Renn => Player.FindUnitDataByUnitID("UN_V2_RENN")!;

    [Fact]
    public void Client_and_server_agree_after_each_answer()
    {
        SignIn();
        var morning = Here();

        var mail = Read<Json_MailPage>(Ask(new ReqMail(1, false, false, null!))).mails.list[0];
        var opened = Read<FlowNode_ReadMail2.Json_MailRead>(Ask(new ReqMailRead([mail.mid], 0, 1, null!)));
        Agree(new Json_PlayerDataAll { player = opened.player, items = opened.items });

        for (int i = 0; i < 3; i++) Win();

        // Four are used on the screen, but only three are sent: the answer puts that right.
        for (int i = 0; i < 4; i++) Assert.True(Player.UseExpPotion(Renn, Player.FindItemDataByItemID(Postcard)));
        Do(new ReqUnitExpAdd(Renn.UniqueID, [new(Postcard, 3)], null!));

        Assert.True(Player.CreateItem(Hub.MasterParam.GetItemParam(Tool)!));
        Do(new ReqItemComposit(Tool, false, null!));
        Do(new ReqJobEquip(Renn.Jobs![0].UniqueID, Array.FindIndex(Renn.Jobs[0].Equips, static slot => slot.ItemID == Tool), null!));
        Do(new ReqJobRankupAll(Renn.UniqueID, "JS_RENN_SETTER", false, 1, 2, false, null!));
        Do(new ReqAbilityRankUp([new(Renn.Jobs[0].LearnAbilitys[0].UniqueID, 2)], null!));

        Do(new ReqHealAp(Player.FindItemDataByItemID("IT_BREAD")!.UniqueID, 2, null!));
        Do(new Plain("item/addstmpaid", ""));
        Do(new ReqQRCodeAccess(1, "WARMTILES", null!));
        Do(new ReqSetName("Tilda", null!));

        Calendar.Ahead += TimeSpan.FromDays(1);
        Do(new Plain("login", ""));
        Win();
        Assert.All(morning.Zip(Here()), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    private void Win()
    {
        var battle = Read<Json_Battle>(Ask(new ReqBtlComReq(Quest, null, null, null!, false, 0, false, 0, 0, -1, 0, null, false)));
        Assert.True(Player.ConsumeStamina(Hub.FindQuest(Quest)!.point));
        int[] beaten = [.. battle.btlinfo!.drops!.Select(static _ => 1)];
        Agree(Read<Json_BtlComEnd>(Ask(
            new ReqBtlComEnd(battle.btlid, 0, BtlResultTypes.Win, beaten, null, null, [1, 1, 1], [1, 1, 1], null, null, null!, BtlEndTypes.com))));
    }

    private void Do(WebAPI request)
    {
        string answer = Ask(request);
        Assert.Contains("\"stat\":0,", answer);
        Agree(Read(answer));
    }

    private void Agree(Json_PlayerDataAll answer)
    {
        GrowthAnswer.Apply(answer);
        Assert.Equal(There(Read(Ask("login"))), Here());
    }

    private static string[] Here() =>
    [
        $"{Player.Name}, level {Player.Lv} ({Player.Exp}), {Player.Gold} gold, {Player.Coin} coins",
        $"energy {Player.Stamina} of {Player.StaminaMax}, bought {Player.StaminaBuyNum} times, {Player.AbilityRankUpCountNum} lessons",
        List(Player.Items.Where(static item => item.Num > 0).Select(static item => $"{item.ItemID} {item.Num}")),
        List(Player.Units!.Select(static unit => $"{unit.UnitID} {unit.Lv} ({unit.Exp}) rank {unit.Jobs![0].Rank}")),
    ];

    private static string[] There(Json_PlayerDataAll all)
    {
        var (player, coin) = (all.player, all.player.coin);
        return
        [
            $"{player.name}, level {player.lv} ({player.exp}), {player.gold} gold, {coin.free + coin.paid + coin.com} coins",
            $"energy {player.stamina.pt} of {player.stamina.max}, bought {player.cnt_stmrecover} times, {player.abilup.num} lessons",
            List(all.items.Where(static item => item.num > 0).Select(static item => $"{item.iname} {item.num}")),
            List(all.units.Select(static unit => $"{unit.iname} {unit.lv} ({unit.exp}) rank {unit.jobs[0].rank}")),
        ];
    }

    private static string List(IEnumerable<string> things) => string.Join(", ", things.Order());
}
