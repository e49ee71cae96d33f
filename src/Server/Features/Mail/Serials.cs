using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Codes from posters and leaflets. Each campaign gives its present once to a player.</summary>
internal static class Serials
{
    [Answers("qr/serial")]
    public static object Redeem(Call call)
    {
        var (id, code) = (call.Number("campaign_id"), call.Text("code"));
        var campaign = Call.Need(Array.Find(Tables.World.Own<Campaign>("Serials"), known => known.id == id && known.code == code), EErrCode.QR_InvalidQRSerial);
        Call.Check(call.Now <= new DateTimeOffset(campaign.end_at, TimeSpan.Zero).ToUnixTimeSeconds(), EErrCode.QR_OutOfPeriod);
        Call.Check(!call.Player.Own.Now.Serials.Contains(campaign.id), EErrCode.QR_CanNotReward);
        call.Player.Own.Change().Serials.Add(campaign.id);
        call.GrantItem(campaign.item, campaign.num);
        return new { items = new[] { call.Player.Items.Find(campaign.item) }, campaign.message };
    }

    private sealed record Campaign(int id, string code, DateTime end_at, string item, int num, string message);
}
