namespace VIDA;

/// <summary>Something that a unit gains by clearing quests: added under a parent, or in the place of something old.</summary>
public partial class QuestClearUnlockUnitDataParam
{
    public string iname;
    public string uid;
    public bool add;
    public EUnlockTypes type = EUnlockTypes.None;
    public string new_id;
    public string old_id;
    public string parent_id; // the ability of an added skill, the job of an added ability
    public int ulv;
    public string aid;
    public int alv;
    public string[]? qids;
    public bool qcnd; // does not wait for the parents of other unlocks

    public void Deserialize(JSON_QuestClearUnlockUnitDataParam? json)
    {
        if (json == null) return;
        iname = json.iname;
        uid = json.uid;
        add = json.add > 0;
        type = (EUnlockTypes)json.type;
        new_id = json.new_id;
        old_id = json.old_id;
        parent_id = json.parent_id;
        ulv = json.ulv;
        aid = json.aid;
        alv = json.alv;
        if (json.qids != null) qids = [.. json.qids];
        qcnd = json.qcnd > 0;
    }

    public bool IsMasterAbility() => type == EUnlockTypes.MasterAbility;

    public bool IsSameNeedClearQuestCond(QuestClearUnlockUnitDataParam target) => qids == null || target.qids == null
        ? qids == target.qids
        : qids.Order(StringComparer.Ordinal).SequenceEqual(target.qids.Order(StringComparer.Ordinal));
}
