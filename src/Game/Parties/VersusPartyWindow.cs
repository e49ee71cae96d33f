/*
 * Adapts the common party screen to versus matches: Init sets up the signs for a ranked season,
 * the item hooks are cut down to storing data, and the input pin saves the party and answers
 * through one of two outputs. Going forward is held back while two filled slots share a place.
 */
namespace VIDA;

/// <summary>The party for matches between players: everybody in it fights, nothing is carried, and each has a place on the ground.</summary>
[Pin(PIN_INPUT_VERSUS_EDIT_PLACE_START, "Place the units", PinTypes.Input)]
[Pin(PIN_OUTPUT_VERSUS_EDIT_PLACE_END, "Party saved, place them", PinTypes.Output)]
[Pin(PIN_OUTPUT_VERSUS_EDIT_PLACE_FAILED, "Party not saved", PinTypes.Output)]
public class VersusPartyWindow : PartyWindow2
{
    /// <summary>Tells that the present ground of ranked matches is not for every unit.</summary>
    public GameObject? mLimitUnit;
    public bool mRankmatchBack = true;
    public GameObject? mDetailButton;
    public GameObject? mRankMatchWebButton;

    public override int AvailableMainMemberSlots => CurrentParty!.PartyData.MAX_UNIT;

    public override void Activated(int pinID)
    {
        base.Activated(pinID);
        if (pinID == PIN_INPUT_VERSUS_EDIT_PLACE_START) OnClickEdit();
    }

    public void OnClickEdit() => SaveAndActivatePin(PIN_OUTPUT_VERSUS_EDIT_PLACE_END, PIN_OUTPUT_VERSUS_EDIT_PLACE_FAILED);

    protected override void Init()
    {
        var season = RankMatchManager.Instance;
        // Without a season the comparison with true fails, so the sign is hidden.
        GameUtility.SetGameObjectActive(mLimitUnit, season?.IsUnitLimit() == true);
        GameUtility.SetGameObjectActive(mRankMatchWebButton, season is not null);
        if (season is not null)
        {
            GameUtility.SetGameObjectActive(mDetailButton, false);
            ShowBackButton = mRankmatchBack;
        }
        base.Init();
    }

    protected override void OnItemSlotsChange()
    {
    }

    /// <summary>
    /// Only stores the item; null empties the slot.
    /// </summary>
    protected override void SetItemSlot(int slotIndex, ItemData? item) => mCurrentItems[slotIndex] = item;

    protected override void PostForwardPressed()
    {
        bool isRanked = CurrentParty!.PartyData.PartyType == PlayerPartyTypes.RankMatch;
        // Index comes before the filter, so each unit keeps its own slot number when empty slots
        // are skipped. Places 0, 3, 3 give two distinct values out of three, and the player gets a
        // message instead of moving on.
        int[] places = [.. CurrentParty.Units.Index().Where(static one => one.Item is { UniqueID: not 0 }).Select(one => PhotonPlayerData.PlaceOf(one.Index, isRanked))];
        if (places.Distinct().Count() < places.Length) UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.MULTI_VERSUS_SAME_POS"), null);
        else base.PostForwardPressed();
    }
}
