namespace VIDA;

/// <summary>What has fought in the war today or stands guard, and can't be worn by another party there.</summary>
public class GvGUsedData
{
    private HashSet<int> Artifacts = [], Cards = [], Runes = [];

    /// <summary>Takes what an answer names in place of all from before, since midnight frees what has only fought.</summary>
    public void Deserialize(int[]? artifacts, int[]? cards, int[]? runes) => (Artifacts, Cards, Runes) = ([.. artifacts ?? []], [.. cards ?? []], [.. runes ?? []]);

    public bool IsArtifactUsed(long id) => Artifacts.Contains((int)id);

    public bool IsConceptCardUsed(long id) => Cards.Contains((int)id);

    public bool IsRuneUsed(long id) => Runes.Contains((int)id);

    /// <summary>Takes all of this off the units of a party. Says whether there was any.</summary>
    public bool RemoveUnitUsedItems(eOverWritePartyType type)
    {
        bool any = false;
        foreach (var unit in UnitOverWriteUtility.LoadoutsOf(type))
        {
            Remove(unit.Artifacts, IsArtifactUsed, id => UnitOverWriteUtility.RemoveTempArtifact(type, unit.UniqueID, id));
            Remove(unit.ConceptCards?.Select(static card => card?.UniqueID ?? 0), IsConceptCardUsed, id => UnitOverWriteUtility.RemoveTempConceptCard(type, unit.UniqueID, id));
            Remove(unit.Runes, IsRuneUsed, id => UnitOverWriteUtility.RemoveTempRune(type, unit.UniqueID, id));
        }
        return any;

        void Remove(IEnumerable<long>? worn, Func<long, bool> isUsed, Action<long> takeOff)
        {
            foreach (long id in (worn ?? []).Where(id => id != 0 && isUsed(id)).ToList())
            {
                takeOff(id);
                any = true;
            }
        }
    }

    /// <summary>The question whether to go without these things; empty when there are none.</summary>
    public static string CreateUsedItemsStr(JSON_GvGUsedItems[]? used)
    {
        var player = GameManager.Instance.Player;
        string body = string.Concat((used ?? []).Select(line => (Unit: player.FindUnitDataByUniqueID(line.uiid)?.UnitParam.name, Items: string.Concat(
        [
            .. Named("sys.GVG_USED_ITEMLIST_ARTI", line.artifacts, id => player.FindArtifactByUniqueID(id)?.ArtifactParam?.name),
            .. Named("sys.GVG_USED_ITEMLIST_CARD", line.cards, id => player.FindConceptCardByUniqueID(id)?.Param?.name),
            .. Named("sys.GVG_USED_ITEMLIST_RUNE", line.runes, id => player.FindRuneByUniqueID(id)?.Item?.name),
        ]))).Where(static line => line is { Unit: not null, Items.Length: > 0 })
            .Select(static line => LocalizedText.Get("sys.GVG_USED_UNIT_CONFIRM", line.Unit!) + LocalizedText.Get("sys.GVG_USED_ITEM_CONFIRM", line.Items)));
        return body.Length == 0 ? "" : LocalizedText.Get("sys.GVG_USED_BEGIN_CONFIRM") + body + LocalizedText.Get("sys.GVG_USED_CONFIRM");
    }

    private static IEnumerable<string> Named(string format, int[]? ids, Func<long, string?> name) =>
        (ids ?? []).Select(id => name(id)).OfType<string>().Select(found => LocalizedText.Get(format, found));
}

/// <summary>After a party was chosen: asks whether it shall go without what is in use elsewhere.</summary>
[NodeType("GvG/GvGUsedItem", DefaultNodeColor)]
[Pin(1, "Start Check", PinTypes.Input, 1)]
[Pin(PIN_OK, "Ok", PinTypes.Output, 101)]
[Pin(PIN_CANCEL, "Cancel", PinTypes.Output, 102)]
[Pin(PIN_NOTHING, "Used Item", PinTypes.Output, 103)]
public class Flownode_GvGUsedItem : FlowNode
{
    public const int PIN_OK = 101, PIN_CANCEL = 102, PIN_NOTHING = 103;

    public override void OnActivate(int pinID)
    {
        string question = GvGManager.Instance?.TakeUsedMessage() ?? "";
        if (question.Length == 0) ActivateOutputLinks(PIN_NOTHING);
        else UIUtility.ConfirmBox(question, _ => ActivateOutputLinks(PIN_OK), _ => ActivateOutputLinks(PIN_CANCEL), systemModal: true);
    }
}
