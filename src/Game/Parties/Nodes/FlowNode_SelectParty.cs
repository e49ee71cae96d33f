/*
 * Moves a party number between this node, GlobalVars.SelectedPartyIndex, the device and the player
 * data. Select and load write the global index; save and apply read it, so one of the former
 * normally comes first. PartyType decides where a number is stored.
 */
namespace VIDA;

/// <summary>Chooses a party by its number and remembers the choice.</summary>
[NodeType("UI/SelectParty", DefaultNodeColor)]
[Pin(PIN_IN_SELECT, "Select Team", PinTypes.Input, 1)]
[Pin(PIN_IN_LOAD, "LoadTeamID", PinTypes.Input, 150)]
[Pin(PIN_IN_SAVE, "SaveTeamID", PinTypes.Input, 151)]
[Pin(PIN_IN_APPLY, "ApplyToPlayerData", PinTypes.Input, 1000)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output, 100)]
public class FlowNode_SelectParty : FlowNode
{
    public const int PIN_IN_SELECT = 1, PIN_IN_LOAD = 150, PIN_IN_SAVE = 151, PIN_IN_APPLY = 1000, PIN_OUT_DONE = 100;

    public PartyTypes PartyType;
    public int PartyIndex;

    private static PlayerData Player => GameManager.Instance.Player;

    /// <summary>
    /// ArenaDefense would fall under "TeamID", but Load and Save turn to the player data before
    /// they ask for the key.
    /// </summary>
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
            case PIN_IN_SELECT: GlobalVars.SelectedPartyIndex.Set(PartyIndex); break;
            case PIN_IN_LOAD: GlobalVars.SelectedPartyIndex.Set(Load()); break;
            case PIN_IN_SAVE: Save(GlobalVars.SelectedPartyIndex); break;
            case PIN_IN_APPLY: Player.SetPartyCurrentIndex(GlobalVars.SelectedPartyIndex); break;
            // An unknown pin leaves without firing the output.
            default: return;
        }
        ActivateOutputLinks(PIN_OUT_DONE);
    }

    private int Load()
    {
        int index = PartyType == PartyTypes.ArenaDefense ? Player.GetDefensePartyIndex() : PlayerPrefsUtility.GetInt(Key);
        // The cast covers both ends in one test: -1 becomes 4294967295 and fails like Max itself,
        // and either gives party 0.
        return (uint)index < (uint)PlayerPartyTypes.Max ? index : 0;
    }

    /// <summary>
    /// Has to stay the mirror of Load, with the same special case and key, or a saved choice won't
    /// be found again.
    /// </summary>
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
