namespace VIDA;

[Wire]
public partial class PhotonPlayerData
{
    public bool IsStateReady => state is PlayerState.Ready or PlayerState.Start or PlayerState.StartConfirm;
    public PlayerState state;
    public int photonPlayerID;
    public int seat;
    public string playerName = "";
    public int playerLv;
    public string FUID = "";
    public string UID = "";
    public string awardIname = "";
    public int guildId;
    public string guildName = "";
    public bool isSupportAI;
    public bool isAuto;
    public bool isAutoTreasure;
    public bool isAutoNoSkill;
    public int totalAtk;
    public int totalStatus;
    public int towerChallengeFloor;
    public int towerClearedFloor;
    public int rankMatchScore;
    public int draftId;
    public string draftLeaderUnit = "";
    public UnitDataElem[] units;

    public enum PlayerState
    {
        None,
        Ready,
        Start,
        StartConfirm,
        Edit,
        FloorSelect,
    }

    [Wire]
    public partial class UnitDataElem
    {
        public int slot;
        public int place = -1;
        public bool isSub;
        public Json_Unit unitJson;
    }
}
