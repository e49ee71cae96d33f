/*
 * Holds one unit's loadout, filled by Deserialize or through the properties. Cards are kept as
 * objects, the other equipment as ids, and the index is the slot in each array. The setters store
 * the arrays they are given without copying, and UnitOverWriteUtility empties slots in place, so
 * whoever passes an array shares those changes.
 */
namespace VIDA;

/// <summary>What a unit takes into one kind of battle. In the arrays, 0 or none stands for an empty slot.</summary>
public partial class UnitOverWriteData
{
    private long mUniqueID;
    private long mJobUniqueID;
    private long[]? mAbilities;
    private long[]? mArtifacts;
    private ConceptCardData?[]? mConceptCards;
    private bool mLeaderSkillIsConceptCard;
    private long[]? mRunes;
    private InvalidSkillData? mInvalidSkill;

    public long UniqueID { get => mUniqueID; set => mUniqueID = value; }
    public long JobUniqueID { get => mJobUniqueID; set => mJobUniqueID = value; }
    public long[]? Abilities { get => mAbilities; set => mAbilities = value; }
    public long[]? Artifacts { get => mArtifacts; set => mArtifacts = value; }
    public ConceptCardData?[]? ConceptCards { get => mConceptCards; set => mConceptCards = value; }
    public bool LeaderSkillIsConceptCard { get => mLeaderSkillIsConceptCard; set => mLeaderSkillIsConceptCard = value; }
    public long[]? Runes { get => mRunes; set => mRunes = value; }
    public InvalidSkillData? InvalidSkill { get => mInvalidSkill; set => mInvalidSkill = value; }

    public void Deserialize(JSON_UnitOverWriteData? json)
    {
        // Null leaves the loadout as it was.
        if (json == null) return;
        mUniqueID = json.unit_iid;
        mJobUniqueID = json.job_iid;
        mAbilities = json.abils;
        mArtifacts = json.artifacts;
        mRunes = json.runes;
        // The flag is worked out anew only when the json has cards, so it has to fall back to
        // false first.
        mLeaderSkillIsConceptCard = false;
        if (json.concept_cards != null)
        {
            mConceptCards = [.. json.concept_cards.Select(ReadCard)];
            mLeaderSkillIsConceptCard = json.concept_cards.Any(card => card is { iid: not 0, leaderskill: not 0 });
        }
        // Settings already held are kept; the json's are read only while there are none.
        if (mInvalidSkill == null && json.invalid_skills != null)
        {
            mInvalidSkill = new InvalidSkillData();
            mInvalidSkill.Deserialize(json.invalid_skills);
        }
    }

    /// <summary>
    /// Id 0 marks an empty slot and must never count as a worn card.
    /// </summary>
    public bool IsEquipConceptCard(long iid) => iid != 0 && mConceptCards?.Any(card => card?.UniqueID == iid) == true;

    /// <summary>As requests send them: the low half of each id.</summary>
    public int[] CreateConceptCardIds() => [.. (mConceptCards ?? []).Select(card => unchecked((int)(card?.UniqueID ?? 0)))];

    private static ConceptCardData? ReadCard(JSON_ConceptCard? json)
    {
        // An empty slot becomes null instead of being dropped, so the others keep their index: ids
        // 5, 0, 7 give a card, null, a card.
        if (json is not { iid: not 0 }) return null;
        var card = new ConceptCardData();
        card.Deserialize(json);
        return card;
    }
}
