using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>What a new player begins with.</summary>
internal static class NewGame
{
    [Answers("playnew")]
    public static object Begin(Call call)
    {
        if (call.Player.Data.Now.newgame_at == 0) Fill(call);
        call.SendsAll = true;
        return new Json_PlayerDataAll { cuid = call.Player.Data.Now.cuid };
    }

    /// <summary>Gives the call's player everything but a name and belongings.</summary>
    public static Json_PlayerData Introduce(Call call)
    {
        var start = Tables.World.Master.InitPlayer?.FirstOrDefault() ?? new JSON_InitPlayer();
        int stamina = Math.Max(10, start.ap);
        var data = call.Player.Data.Change();
        data.name = "";
        data.lv = 1;
        data.exp = start.exp;
        data.cuid = data.fuid = call.Who.Player.ToString("D9");
        data.newgame_at = (int)call.Now;
        data.gold = start.gold;
        data.coin = new Json_Coin { free = start.coin };
        data.stamina = new Json_Stamina { pt = stamina, max = stamina, at = call.Now };
        return data;
    }

    public static void FormParties(Call call, long[] crew)
    {
        call.Player.Parties.Add(new Json_Party { ptype = PartyData.GetStringFromPartyType(PlayerPartyTypes.Normal), units = crew });
        Parties.Follow(call);
    }

    private static void Fill(Call call)
    {
        var world = Tables.World.Master;
        Introduce(call);
        foreach (var item in world.InitItem ?? []) call.GrantItem(item.iname, item.num);
        FormParties(call, [.. (world.InitUnit ?? []).Select(unit => call.GrantUnit(unit.iname, unit.rare, unit.exp).iid)]);
        Moments.Reach(Moment.NewGame, call);
        if (call.Options.SkipsOpening) call.Player.Own.Change().Tutorial = Login.OpeningIsOver;
        if (call.Options.Seasoned) Seasoned.Make(call);
    }
}
