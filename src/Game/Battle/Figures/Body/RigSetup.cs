namespace VIDA;

/// <summary>How a figure is built: its bones by name, where it holds things, how tall it is.</summary>
public class RigSetup : DataAsset
{
    public string RootBoneName = "";
    public SkeletonInfo[] Skeletons = [];
    public string? LeftHand;
    public List<string> LeftHandChangeLists = [];
    public string? RightHand;
    public List<string> RightHandChangeLists = [];
    public string? TertiaryPlace;
    public List<string> TertiaryPlaceChangeLists = [];
    public List<string> OptionAttachLists = [];
    public float EquipmentScale = 1;
    public float Height = 1;
    public string Head = "Bip001 Head";

    /// <summary>Other proportions for the same body.</summary>
    [Serializable]
    public class SkeletonInfo
    {
        public string name = "";
        public BoneInfo[] bones = [];
    }

    [Serializable]
    public class BoneInfo
    {
        public string name = "";
        public Vector3 offset;
        public Vector3 scale = Vector3.One;
    }

    /// <summary>The bone that holds the things of a place.</summary>
    internal string? NodeOf(EquipmentSet.EquipmentPlace place) => place switch
    {
        EquipmentSet.EquipmentPlace.PRIMARY => RightHand,
        EquipmentSet.EquipmentPlace.SECONDARY => LeftHand,
        _ => TertiaryPlace,
    };

    internal List<string> OtherNodesOf(EquipmentSet.EquipmentPlace place) => place switch
    {
        EquipmentSet.EquipmentPlace.PRIMARY => RightHandChangeLists,
        EquipmentSet.EquipmentPlace.SECONDARY => LeftHandChangeLists,
        _ => TertiaryPlaceChangeLists,
    };
}
