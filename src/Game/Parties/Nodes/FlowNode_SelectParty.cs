namespace VIDA;

/// <summary>Chooses a party by its number and remembers the choice.</summary>
[NodeType("UI/SelectParty", DefaultNodeColor)]
[Pin(1, "Select Team", PinTypes.Input, 1)]
[Pin(150, "LoadTeamID", PinTypes.Input, 150)]
[Pin(151, "SaveTeamID", PinTypes.Input, 151)]
[Pin(1000, "ApplyToPlayerData", PinTypes.Input, 1000)]
[Pin(100, "Out", PinTypes.Output, 100)]
public class FlowNode_SelectParty : FlowNode
{
    public PartyTypes PartyType;
    public int PartyIndex;

    private static PlayerData Player => GameManager.Instance.Player;

    private string Key => PartyType switch
    {
        PartyTypes.Multi => "MultiPlayTeamID",
        PartyTypes.Arena => "ArenaTeamID",
        PartyTypes.RankMatch => "RankMatchTeamID",
        PartyTypes.Raid => "RaidTeamID",
        _ => "TeamID",
    };

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case 1: GlobalVars.SelectedPartyIndex.Set(PartyIndex); break;
            case 150: GlobalVars.SelectedPartyIndex.Set(Load()); break;
            case 151: Save(GlobalVars.SelectedPartyIndex); break;
            case 1000: Player.SetPartyCurrentIndex(GlobalVars.SelectedPartyIndex); break;
            default: return;
        }
        ActivateOutputLinks(100);
    }

    private int Load()
    {
        int index = PartyType == PartyTypes.ArenaDefense ? Player.GetDefensePartyIndex() : PlayerPrefsUtility.GetInt(Key);
        return (uint)index < (uint)PlayerPartyTypes.Max ? index : 0;
    }

    private void Save(int index)
    {
        if (PartyType == PartyTypes.ArenaDefense) Player.SetDefenseParty(index);
        else PlayerPrefsUtility.SetInt(Key, index);
    }

    public enum PartyTypes
    {
        Normal = 0,
        Multi = 1,
        Arena = 2,
        ArenaDefense = 3,
        RankMatch = 4,
        Raid = 5,
    }
}
