using Vrn.Network.Encoding;

namespace VIDA;

public partial class UnitRentalParam
{
    /// <summary>The unit that the player has on loan.</summary>
    internal static UnitData? LentUnit => GameManager.GetInstanceIfInitialized()?.Player.GetRentalUnit();

    /// <summary>The campaign of the unit on loan.</summary>
    internal static UnitRentalParam? OfLentUnit => GetParam(LentUnit?.RentalIname);

    /// <summary>All requests about a lent unit say the same.</summary>
    internal void Fill(WebAPI api, string path, Network.ResponseCallback response)
    {
        api.name = path;
        api.body = WebAPI.GetRequestString(
            WebAPI.KeyValueToString("rental_iname", WebAPI.EscapeString(Iname)) + ","
            + WebAPI.KeyValueToString("unit_iname", WebAPI.EscapeString(UnitId)));
        api.callback = response;
        api.serializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
    }
}
