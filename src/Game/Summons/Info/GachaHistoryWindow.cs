/*
 * Keeps the fetched log as rows and draws them on request. SetGachaHistoryData only stores, and
 * the setup pin draws what is stored at that moment, so the data must arrive first.
 */
namespace VIDA;

/// <summary>What the last summon brought, ten to a row.</summary>
[Pin(PIN_IN_SETUP, "Setup", PinTypes.Input, PIN_IN_SETUP)]
public class GachaHistoryWindow : Screen
{
    public const int PIN_IN_SETUP = 1, NODE_VIEW_MAX = 10;

    /// <summary>Shows while there is nothing to tell.</summary>
    public GameObject? Cauntion;

    public GameObject? NodeTemplate;

    private GachaHistoryItemData[] mHistorySets = [];

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_SETUP) Setup();
    }

    public bool SetGachaHistoryData(Json_GachaHistoryLog? log)
    {
        if (log is null) return false;
        var drops = MasterRows.Accepted<GachaHistoryData, Json_GachaHistoryItem>(log.drops ?? [], static (drop, json) => drop.Deserialize(json));
        // 23 accepted results make rows of 10, 10 and 3, which share one title and time. If none
        // is accepted, the earlier rows stay.
        if (drops.Length > 0) mHistorySets = [.. drops.Chunk(NODE_VIEW_MAX).Select(row => new GachaHistoryItemData(row, log.title, log.drop_at))];
        // True says that a log came, even if no result in it was accepted.
        return true;
    }

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(Cauntion, false);
        GameUtility.SetGameObjectActive(NodeTemplate, false);
    }

    private void Setup()
    {
        if (!NodeTemplate)
        {
            DebugUtility.LogError("召喚履歴ノードの指定されていません");
            return;
        }
        GameUtility.SetGameObjectActive(Cauntion, mHistorySets.Length == 0);
        NodeTemplate.Repeat(mHistorySets);
    }
}
