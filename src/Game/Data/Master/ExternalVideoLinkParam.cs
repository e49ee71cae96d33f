/*
 * Describes one film link: where it is offered, its video and text paths, and the level, unit and
 * quests that go with it. The instance Deserialize copies one row, and the static one has
 * RecordTable refill a whole list through it.
 */
namespace VIDA;

/// <summary>A film on the web that a screen offers.</summary>
public partial class ExternalVideoLinkParam
{
    private string mIname;
    private ePlaceType mPlaceType;
    private string mVideoPath;
    private string mTextPath;
    private int mHideLevel;
    private string mUnitIname;
    private string[]? mQuestInames;

    public string Iname => mIname;
    public ePlaceType PlaceType => mPlaceType;
    public string VideoPath => mVideoPath;
    public string TextPath => mTextPath;
    public int HideLevel => mHideLevel; // from this player level on it is no longer offered; 0: always
    public string UnitIname => mUnitIname;
    public string[]? QuestInames => mQuestInames;

    public enum ePlaceType
    {
        None = 0,
        ConceptCard = 1,
        Artifact = 2,
        Job = 3,
        Ability = 4,
        Evolution = 5,
        Rune = 6,
        Unit = 7,
        Quest = 8,
    }

    public bool Deserialize(JSON_ExternalVideoLinkParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        // The cast accepts any number, so a value without a member, such as 12, is kept as it is.
        mPlaceType = (ePlaceType)json.place_type;
        mVideoPath = json.video_path;
        mTextPath = json.text_path;
        mHideLevel = json.hide_level;
        mUnitIname = json.unit_iname;
        // An empty list is stored as null, leaving readers one case for "no quests". Otherwise the
        // names are copied, so later changes to the row's array don't reach this record.
        mQuestInames = json.quest_inames is { Length: > 0 } ? [.. json.quest_inames] : null;
        return true;
    }

    public static void Deserialize(ref List<ExternalVideoLinkParam>? ref_params, JSON_ExternalVideoLinkParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, row) => param.Deserialize(row));
}
