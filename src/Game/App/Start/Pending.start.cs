// Stands in for parts that are still being written. Real ones take over by themselves; then a line here goes.
namespace VIDA
{
    internal static class PendingForStart
    {
        extension(GameManager hub)
        {
            public string? BattleVersion { get => null; set { } }
        }

        extension(PhotonManager room)
        {
            public void Disconnect() { }
        }
    }
}

namespace VIDA.Waiting
{
    internal enum BtlEndTypes
    {
        com = 0,
        multi = 1,
    }

    internal sealed class ReqBtlComEnd : WebAPI
    {
        public ReqBtlComEnd(
            long btlid, int time, BtlResultTypes result, int[]? beats, int[]? itemSteals, int[]? goldSteals, int[]? missions, int[]? missions_log,
            string?[]? fuid, Dictionary<string, int>? usedItems, Network.ResponseCallback response, BtlEndTypes apiType, bool is_rehash) =>
            throw new NotImplementedException();
    }
}
