/*
 * Converts party kinds between the editor's enumeration and the player's by member name, so the
 * numbers of the two may differ. It also looks up how many teams a kind may have, from FixParam
 * once that is there and from built-in numbers before.
 */
using EditPartyTypes = VIDA.PartyWindow2.EditPartyTypes;

namespace VIDA;

/// <summary>Kinds of parties, as the editor and the player's data know them.</summary>
public static partial class VIDA_Extensions
{
    // The two enumerations agree but for this name.
    private const string CoopEdit = "MP", CoopPlayer = "Multiplay";

    /// <summary>
    /// An undefined value would print as its number, which TryParse accepts, so IsDefined has to
    /// refuse it first. MP is looked up as "Multiplay"; a name that the other side lacks throws.
    /// </summary>
    public static PlayerPartyTypes ToPlayerPartyType(this EditPartyTypes type) =>
        type != EditPartyTypes.Max && Enum.IsDefined(type) &&
        Enum.TryParse(type == EditPartyTypes.MP ? CoopPlayer : type.ToString(), out PlayerPartyTypes found)
            ? found
            : throw new InvalidPartyTypeException();

    /// <summary>
    /// The same steps in reverse: Multiplay is looked up as "MP", and Max throws.
    /// </summary>
    public static EditPartyTypes ToEditPartyType(this PlayerPartyTypes type) =>
        type != PlayerPartyTypes.Max && Enum.IsDefined(type) &&
        Enum.TryParse(type == PlayerPartyTypes.Multiplay ? CoopEdit : type.ToString(), out EditPartyTypes found)
            ? found
            : throw new InvalidPartyTypeException();

    /// <summary>How many teams the editor offers.</summary>
    public static int GetMaxTeamCount(this EditPartyTypes type)
    {
        // Without master data the count is a fixed guess: Tower gets 6, Arena 1.
        if (GameManager.GetInstanceIfInitialized()?.MasterParam?.FixParam is not { } fix)
            return type switch { EditPartyTypes.Normal or EditPartyTypes.Event => 5, EditPartyTypes.Tower => 6, _ => 1 };
        // A kind without an arm of its own gets one team, so a new kind needs a line here.
        return type switch
        {
            EditPartyTypes.Normal => fix.PartyNumNormal,
            EditPartyTypes.Event => fix.PartyNumEvent,
            EditPartyTypes.MP => fix.PartyNumMulti,
            EditPartyTypes.Arena => fix.PartyNumArenaAttack,
            EditPartyTypes.ArenaDef => fix.PartyNumArenaDefense,
            EditPartyTypes.Character => fix.PartyNumChQuest,
            EditPartyTypes.Tower => fix.PartyNumTower,
            EditPartyTypes.MultiTower => fix.PartyNumMultiTower,
            EditPartyTypes.Ordeal => fix.PartyNumOrdeal,
            EditPartyTypes.Raid => fix.PartyNumRaid,
            EditPartyTypes.GuildRaid => fix.PartyNumGuildRaid,
            EditPartyTypes.StoryExtra => fix.PartyNumExtra,
            EditPartyTypes.GvG => fix.PartyNumGvG,
            EditPartyTypes.WorldRaid => fix.PartyNumWorldRaid,
            EditPartyTypes.BulkSkip => fix.PartyNumBulkSkip,
            _ => 1,
        };
    }
}
