/*
 * Sends the player's action on mails, tickets and letters to the server and picks the output pin
 * that tells how it went. OnActivate routes each input pin: Open collects parcels or reads a
 * letter, Redeem trades a ticket for the chosen thing, and FinishMessage claims a letter's gifts.
 * Before gifts are collected, AttemptToClaimMails filters the mails through HaveCheckScope, and
 * the result kept in mReceiveStatus becomes the pin through Received. The choice of mail, tab and
 * action is shared through GlobalVars, which the answer's handler reads again, so it must be set
 * before sending.
 */
using static VIDA.MailWindow;
using static VIDA.Network;

namespace VIDA;

/// <summary>Collects the gifts of mails, completes tickets, and opens, claims and deletes messages.</summary>
[NodeType("Mail/ReadMail2", DefaultNodeColor)]
[Pin(INPUT_OPEN_MAIL, "開封", PinTypes.Input, 0)]
[Pin(INPUT_OPEN_SELECT_UNIT_SUMMON_TICKET, "ユニット引き換え券", PinTypes.Input, 5)]
[Pin(INPUT_OPEN_SELECT_ITEM_SUMMON_TICKET, "アイテム引き換え券", PinTypes.Input, 6)]
[Pin(INPUT_OPEN_SELECT_ARTIFACT_SUMMON_TICKET, "武具引き換え券", PinTypes.Input, 7)]
[Pin(INPUT_OPEN_SELECT_CONCEPT_CARD_SUMMON_TICKET, "想札引き換え券", PinTypes.Input, 8)]
[Pin(INPUT_FINISH_MESSAGE, "FinishMessage", PinTypes.Input, 9)]
[Pin(INPUT_DELETE_MESSAGE, "DeleteMessage", PinTypes.Input, 10)]
[Pin(OUTPUT_RECEIVED_MAIL, "一件受け取り完了", PinTypes.Output, 20)]
[Pin(OUTPUT_RECEIVED_MAILS, "一括受け取り完了", PinTypes.Output, 21)]
[Pin(OUTPUT_RECEIVED_SOME, "いくつか受け取れなかった", PinTypes.Output, 22)]
[Pin(OUTPUT_NOT_RECEIVED_ANYTHING, "何も受け取れなかった", PinTypes.Output, 23)]
[Pin(OUTPUT_READ_MESSAGE, "ReadMessage", PinTypes.Output, 24)]
[Pin(OUTPUT_MESSAGE_NOGIFTS, "NoGifts", PinTypes.Output, 25)]
public partial class FlowNode_ReadMail2 : RequestNode<FlowNode_ReadMail2.Json_MailRead>
{
    public const int INPUT_OPEN_MAIL = 0, INPUT_FINISH_MESSAGE = 9, INPUT_DELETE_MESSAGE = 10;
    public const int INPUT_OPEN_SELECT_UNIT_SUMMON_TICKET = 5, INPUT_OPEN_SELECT_ITEM_SUMMON_TICKET = 6;
    public const int INPUT_OPEN_SELECT_ARTIFACT_SUMMON_TICKET = 7, INPUT_OPEN_SELECT_CONCEPT_CARD_SUMMON_TICKET = 8;
    public const int OUTPUT_RECEIVED_MAIL = 20, OUTPUT_RECEIVED_MAILS = 21, OUTPUT_RECEIVED_SOME = 22, OUTPUT_NOT_RECEIVED_ANYTHING = 23;
    public const int OUTPUT_READ_MESSAGE = 24, OUTPUT_MESSAGE_NOGIFTS = 25;

    /// <summary>
    /// Must be set before Received is read, since Received is passed to Send as the output pin.
    /// </summary>
    private ReceiveStatus mReceiveStatus;

    private enum ReceiveStatus
    {
        Recieve,
        NotReceiveAll,
        NotReceiveSome,
    }

    private static long SelectedID => GlobalVars.SelectedMailUniqueID;
    /// <summary>
    /// Null when the chosen id is not in the current list, so callers have to check.
    /// </summary>
    private static MailData? Selected => Player.CurrentMails.Find(static mail => mail.mid == SelectedID);
    private MailReadRequestData? Wish => DataSource.FindDataOfClass<MailReadRequestData>(GameObject, null);

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case INPUT_OPEN_MAIL: Open(); break;
            case INPUT_OPEN_SELECT_UNIT_SUMMON_TICKET: Redeem(ChosenUnit()); break;
            case INPUT_OPEN_SELECT_ITEM_SUMMON_TICKET: Redeem(GlobalVars.ItemSelectListItemData?.iiname); break;
            case INPUT_OPEN_SELECT_ARTIFACT_SUMMON_TICKET: Redeem(GlobalVars.ArtifactListItem?.iname); break;
            case INPUT_OPEN_SELECT_CONCEPT_CARD_SUMMON_TICKET:
                // The choice is read and then cleared before sending, so a later ticket can't pick
                // up this card by accident.
                string card = GetConceptCardListWindow.GetSelectedConceptCard();
                GetConceptCardListWindow.ClearSelectedConceptCard();
                Redeem(card);
                break;
            // The finish pin serves two ends: when the action is already Delete this guard fails,
            // and the pin falls through to the deleting case below.
            case INPUT_FINISH_MESSAGE when GlobalVars.messageAction != MessageAction.Delete: FinishMessage(); break;
            case INPUT_FINISH_MESSAGE or INPUT_DELETE_MESSAGE:
                GlobalVars.messageAction = MessageAction.Delete;
                Send(() => new ReqInGameMessageDelete(SelectedID, ResponseCallback), OUTPUT_MESSAGE_NOGIFTS);
                break;
        }
    }

    // Letters are read and thrown away without a word.
    protected override bool NeedsBody => Outcome is not (OUTPUT_READ_MESSAGE or OUTPUT_MESSAGE_NOGIFTS);

    /// <summary>
    /// Offline it reports success without a request. A wish that is missing or for another tab does
    /// nothing. In the last branch AttemptToClaimMails must run first, because it sets the status
    /// that Received reads, and when it returns false it has already finished the node.
    /// </summary>
    private void Open()
    {
        if (IsOffline) Finish(OUTPUT_RECEIVED_MAILS);
        else if (Wish is { type: TabType.Message }) Send(() => new ReqInGameMessageRead(SelectedID, ResponseCallback), OUTPUT_READ_MESSAGE);
        else if (Wish is { type: TabType.Period or TabType.NotPeriod } wish && AttemptToClaimMails(wish, out long[] ids))
            Send(() => new ReqMailRead(ids, wish.type == TabType.Period ? 1 : 0, wish.page, ResponseCallback), Received);
    }

    /// <summary>
    /// Ticket data wins over UnlockUnitID whenever it exists, even if its own unit id is empty. The
    /// reward for the unit screen is prepared here, before the request; the method On clears it if
    /// the server refuses.
    /// </summary>
    private static string? ChosenUnit()
    {
        string? unit = GlobalVars.SelectUnitTicketDataValue is { } ticket ? ticket.SelectUnitId : GlobalVars.UnlockUnitID;
        if (!string.IsNullOrEmpty(unit) && Master.GetItemParam(unit) is { } item) GlobalVars.UnitGetReward = new UnitGetParam(item);
        return unit;
    }

    /// <summary>
    /// A ticket is a single mail, so there is no check for room and the status is set to full
    /// success, which makes Received give OUTPUT_RECEIVED_MAIL. A missing choice is sent as an
    /// empty string.
    /// </summary>
    private void Redeem(string? chosen)
    {
        mReceiveStatus = ReceiveStatus.Recieve;
        Send(() => new ReqMailRead(SelectedID, GlobalVars.SelectedMailPeriod == 1 ? 1 : 0, GlobalVars.SelectedMailPage, chosen ?? "", ResponseCallback), Received);
    }

    private void FinishMessage()
    {
        if (Selected is not { } message) return;
        // With nothing left to claim the node goes straight to its NoGifts pin, without a request.
        if (message.gifts.Length == 0 || message.claimed)
        {
            ActivateOutputLinks(OUTPUT_MESSAGE_NOGIFTS);
        }
        else if (Wish is { } wish && AttemptToClaimMails(wish, out _))
        {
            // Must be set before the answer arrives: TakeMessage chooses its branch by it, and
            // would otherwise merely mark the letter as read.
            GlobalVars.messageAction = MessageAction.Claim;
            Send(() => new ReqInGameMessageClaim(SelectedID, ResponseCallback), Received);
        }
    }

    /// <summary>Picks the mails whose gifts the player has room for. Without any it says so itself.</summary>
    private bool AttemptToClaimMails(MailReadRequestData wish, out long[] ids)
    {
        var asked = Player.CurrentMails.FindAll(mail => wish.mailIDs.Contains(mail.mid));
        var room = new HaveCheckScope();
        // TryAdd keeps count as it goes, so the order of the list matters, and a refused mail
        // doesn't stop later ones. With 98 artifacts and a cap of 100, mails of 1, 3 and 1
        // artifacts run 99, refused, 100: two are accepted, and the status becomes NotReceiveSome.
        var accepted = asked.FindAll(room.TryAdd);
        ids = [.. accepted.Select(static mail => mail.mid)];
        if (accepted.Count == 0)
        {
            // No matching mails counts as done, while mails that were all refused for lack of room
            // report that nothing was received.
            Finish(asked.Count == 0 ? OUTPUT_RECEIVED_MAILS : OUTPUT_NOT_RECEIVED_ANYTHING);
            return false;
        }
        // Mails without gifts leave UnitGetReward as it is.
        if (accepted.SelectMany(static mail => mail.gifts).ToArray() is [_, ..] gifts) GlobalVars.UnitGetReward = new UnitGetParam(gifts);
        mReceiveStatus = accepted.Count < asked.Count ? ReceiveStatus.NotReceiveSome : ReceiveStatus.Recieve;
        return true;
    }

    private int Received => mReceiveStatus switch
    {
        ReceiveStatus.NotReceiveAll => OUTPUT_NOT_RECEIVED_ANYTHING,
        ReceiveStatus.NotReceiveSome => OUTPUT_RECEIVED_SOME,
        _ => OUTPUT_RECEIVED_MAIL,
    };

    /// <summary>Counts the artifacts and cards that the player would have after the mails so far.</summary>
    internal sealed class HaveCheckScope
    {
        /// <summary>
        /// The counts start from what the player holds now, so a new scope is needed for each
        /// attempt.
        /// </summary>
        private int artifacts = Player.ArtifactNum, cards = GlobalVars.ConceptCardNum;

        /// <summary>
        /// Takes a mail whole or not at all: both limits are tested before either count changes, so
        /// a refused mail leaves no trace in the totals.
        /// </summary>
        public bool TryAdd(MailData mail)
        {
            var master = Master;
            var cardGifts = Array.FindAll(mail.gifts, static gift => gift.CheckGiftTypeIncluded(GiftTypes.ConceptCard));
            int moreArtifacts = mail.gifts.Where(static gift => gift.CheckGiftTypeIncluded(GiftTypes.Artifact)).Sum(static gift => gift.num);
            int moreCards = cardGifts.Sum(static gift => gift.ConceptCardNum);
            // Cards that are only material take no room.
            bool takesRoom = cardGifts.Length > 0 &&
                             Array.TrueForAll(cardGifts, gift => master.GetConceptCardParam(gift.ConceptCardIname) is null or { type: eCardType.Equipment });
            // Reaching the cap exactly is allowed, and a mail without artifacts passes even if the
            // box is already over it.
            if (moreArtifacts > 0 && artifacts + moreArtifacts > master.FixParam.ArtifactBoxCap) return false;
            if (takesRoom && cards + moreCards > master.FixParam.CardMax) return false;
            artifacts += moreArtifacts;
            cards += moreCards;
            return true;
        }
    }
}

/// <summary>What the player does with the chosen message.</summary>
public enum MessageAction
{
    /// <summary>
    /// Has no case of its own in TakeMessage and falls to the default branch, which marks the
    /// letter as read.
    /// </summary>
    Open = 0,
    Claim = 1,
    Delete = 2,
}
