/*
 * Sorts the same offers in two independent ways: a lookup by kind behind the GachaList arrays, and
 * a list of groups through which CurrentGachaIndex moves. Start fills both if the game manager
 * exists and has offers; otherwise both stay empty.
 */
namespace VIDA;

// The summons on offer by kind, and in groups through which a carousel turns.
public partial class GachaManager
{
    private ILookup<GachaTabCategory, GachaTopParam2> mKinds = Enumerable.Empty<GachaTopParam2>().ToLookup(KindOf);
    private List<GachaTopParam> mGroups = [];

    public Button? NextGachaButton, PrevGachaButton;

    public GachaTopParam2[] GachaListRare => [.. mKinds[GachaTabCategory.RARE]];
    public GachaTopParam2[] GachaListNormal => [.. mKinds[GachaTabCategory.NORMAL]];
    public GachaTopParam2[] GachaListTicket => [.. mKinds[GachaTabCategory.TICKET]];
    public GachaTopParam2[] GachaListArtifact => [.. mKinds[GachaTabCategory.ARTIFACT]];
    public GachaTopParam2[] GachaListSpecial => [.. mKinds[GachaTabCategory.SPECIAL]];

    public int CurrentGachaIndex { get; private set; }

    /// <summary>
    /// FindIndex gives -1 when nothing matches, which Max turns into 0, the first group.
    /// </summary>
    public static int GetGachaParamIndex(List<GachaTopParam> groups, string iname) => Math.Max(groups.FindIndex(group => group.iname.Contains(iname)), 0);

    /// <summary>
    /// Null while there are no groups.
    /// </summary>
    public GachaTopParam? GetCurrentGacha() => mGroups.ElementAtOrDefault(CurrentGachaIndex);

    public void SetupGachaList2(GachaParam[] gachas) => mKinds = gachas.Select(static gacha => new GachaTopParam2(gacha)).ToLookup(KindOf);

    /// <summary>Summons that name no group stand alone. A group that is full goes on in another.</summary>
    public void SetupGachaList(GachaParam[] gachas)
    {
        // A summon without a group gets its position as key, say "3", and a named group gets a
        // dash in front, so a group called "3" becomes "-3" and the two never merge.
        mGroups = [.. gachas.Index().GroupBy(static one => one.Item.group == "" ? $"{one.Index}" : "-" + one.Item.group, static one => one.Item)
            .SelectMany(static group => group.Chunk(GachaTopParam.Slots)).Select(static some => new GachaTopParam(some))];
        if (CurrentGachaIndex >= mGroups.Count) CurrentGachaIndex = 0;
    }

    public void OnShiftGacha(Button button)
    {
        // Next steps down and any other button up. Adding the count first keeps the sum from going
        // negative: with 4 groups, next from 0 gives (4 + 0 - 1) % 4 = 3.
        if (mGroups.Count > 0) CurrentGachaIndex = (mGroups.Count + CurrentGachaIndex + (button == NextGachaButton ? -1 : 1)) % mGroups.Count;
    }

    protected override void Start()
    {
        if (GameManager.GetInstanceIfInitialized()?.Gachas is not { Length: > 0 } gachas) return;
        SetupGachaList2(gachas);
        SetupGachaList(gachas);
    }

    /// <summary>
    /// The first match wins, so a summon whose category contains "coin" is RARE even if it also
    /// names a ticket.
    /// </summary>
    private static GachaTabCategory KindOf(GachaTopParam2 gacha) =>
        gacha.category.Contains("coin") ? GachaTabCategory.RARE
        : gacha.category.Contains("gold") ? GachaTabCategory.NORMAL
        : gacha.group.Contains("bugu-") ? GachaTabCategory.ARTIFACT
        : gacha.ticket == "" ? GachaTabCategory.SPECIAL : GachaTabCategory.TICKET;
}
