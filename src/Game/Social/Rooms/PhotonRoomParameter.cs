namespace VIDA;

/// <summary>A room of the room service, with what its host says about it.</summary>
public partial class PhotonRoomParameter
{
    public PhotonRoomData data = new();
}

public partial class PhotonPlayerData
{
    public partial class UnitDataElem
    {
        private UnitData? mUnit;

        /// <summary>The unit behind the record that travels.</summary>
        public UnitData? unit => mUnit ??= unitJson == null ? null : MasterRows.One(unitJson, static (UnitData made, Json_Unit json) => made.Deserialize(json));
    }
}
