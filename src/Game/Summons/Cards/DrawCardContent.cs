using System.Collections;
using static VIDA.Showing;

namespace VIDA;

/// <summary>The table of one round: it deals, shows and gathers the cards, takes the player's pick and turns it over. What it is, the server says.</summary>
[Pin(InLayOut, "Initialize", PinTypes.Input), Pin(InShuffle, "Shuffle", PinTypes.Input), Pin(InDecide, "Decide", PinTypes.Input)]
[Pin(InDraw, "Draw", PinTypes.Input), Pin(InContinue, "Continue", PinTypes.Input)]
[Pin(LaidOut, "Initialized", PinTypes.Output), Pin(Shuffled, "Shuffled", PinTypes.Output), Pin(Picked, "Choice", PinTypes.Output)]
[Pin(Decided, "Decided", PinTypes.Output), Pin(Won, "Win", PinTypes.Output), Pin(Next, "Next", PinTypes.Output)]
[Pin(Ended, "End", PinTypes.Output), Pin(Continued, "Continued", PinTypes.Output)]
public class DrawCardContent : Screen
{
    public const int InLayOut = 1, InShuffle = 11, InDecide = 31, InDraw = 41, InContinue = 51;
    public const int LaidOut = 101, Shuffled = 111, Picked = 121, Decided = 131, Won = 141, Next = 151, Ended = 161, Continued = 171;

    public DrawCardObject CardPrefabTemplate, ResultCardObject;
    public Label? GetItemText;
    public Transform HorizontalParentTemplate, MagnusPosition, ShufflePosition;
    public int HorizontalItemMax = 3;
    public GameObject? DrawMaskObject;
    public DrawCardRewardTable DrawCardRewardTable;
    public CustomSound? SE_CardDealMove, SE_CardShuffleMove, SE_CardLineUpMove, SE_CardGetMove, SE_CardGetMoveEnd;
    public float CardDealMoveSec = 0.14f, CardDealDelaySec = 0.04f, CardDealEndWaitSec = 0.3f, CardOpenDelaySec = 0.1f, CardOpenEndWaitSec = 0.5f;
    public float CardFaceDownDelaySec = 0.04f, CardFaceDownEndWaitSec = 0.15f, CardShuffleMoveDelaySec = 0.04f, CardShuffleMoveSec = 0.14f;
    public float CardShuffleMoveEndWaitSec = 0.15f, CardLineUpMoveSec = 0.14f, CardLineUpDelaySec = 0.04f, CardDrawEndWaitSec = 0.8f, GetItemMoveSec = 0.5f;

    /// <summary>The game waits for any button or key after the faces were shown, and after the reveal.</summary>
    public bool TapWaitEnable;

    /// <summary>Lies over the table while it waits, and takes the tap.</summary>
    public GameObject? TapPlate;

    private readonly List<DrawCardObject> mDrawCardObjects = [];
    private DrawCardObject? mSelectCardObject;

    public void GoOn() => Reveal(TapPlate, false);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case InLayOut: LayOut(); break;
            case InShuffle: StartTask(Shuffle()); break;
            case InDraw when mSelectCardObject != null: StartTask(TurnOver(mSelectCardObject, DrawCardParam.ChoiceDrawCard!)); break;
            case InDraw: Fire(Ended); break;
            case InContinue: Fire(Continued); break;
            case InDecide when mSelectCardObject != null:
                mDrawCardObjects.ForEach(static card => card.ButtonActive(false));
                DrawCardParam.SelectDrawCardIndex = mDrawCardObjects.IndexOf(mSelectCardObject);
                mSelectCardObject.Select(false);
                Fire(Decided);
                break;
        }
    }

    public void SelectCard(DrawCardObject card)
    {
        if (card == mSelectCardObject) return;
        mSelectCardObject.OrNull()?.Select(false);
        (mSelectCardObject = card).Select(true);
        Fire(Picked);
    }

    private static void PlaySE(CustomSound? sound) => sound.OrNull()?.Play();

    private void LayOut()
    {
        var cards = DrawCardParam.SelectDrawCardList;
        mDrawCardObjects.Clear();
        mSelectCardObject = null;
        Reveal(GetItemText, false);
        Reveal(DrawMaskObject, false);
        ResultCardObject.Initialize(this, null);
        HorizontalParentTemplate.Repeat(cards.Chunk(cards.Count > HorizontalItemMax && cards.Count % 2 == 0 ? cards.Count / 2 : HorizontalItemMax), (row, some) =>
        {
            foreach (var data in some)
            {
                var card = Objects.Copy(CardPrefabTemplate, row);
                card.Initialize(this, data);
                Reveal(card, true);
                mDrawCardObjects.Add(card);
            }
        });
        Fire(LaidOut);
    }

    private IEnumerator Shuffle()
    {
        yield return null; // the rows find their places
        yield return Each(card => Fly(card, MagnusPosition, card.Transform, CardDealMoveSec, SE_CardDealMove), CardDealDelaySec, CardDealEndWaitSec);
        yield return Each(static card => card.Open(), CardOpenDelaySec, TapWaitEnable ? 0 : CardOpenEndWaitSec);
        yield return Tapped();
        yield return Each(static card => card.Close(), CardFaceDownDelaySec, CardFaceDownEndWaitSec);
        yield return Each(card => Fly(card, card.Transform, ShufflePosition, CardShuffleMoveSec, SE_CardShuffleMove), CardShuffleMoveDelaySec, CardShuffleMoveEndWaitSec);
        yield return Each(card => Fly(card, ShufflePosition, card.Transform, CardLineUpMoveSec, SE_CardLineUpMove), CardLineUpDelaySec, 0);
        foreach (var card in mDrawCardObjects)
        {
            card.Selectable();
            card.ButtonActive(true);
        }
        Fire(Shuffled);

        void Fly(DrawCardObject card, Transform from, Transform to, float seconds, CustomSound? sound)
        {
            StartTask(card.Move(from.Position, to.Position, seconds));
            PlaySE(sound);
        }
    }

    private IEnumerator Each(Action<DrawCardObject> step, float gap, float rest)
    {
        foreach (var card in mDrawCardObjects)
        {
            step(card);
            yield return WaitFor.Seconds(gap);
        }
        yield return WaitFor.Seconds(rest);
    }

    private IEnumerator TurnOver(DrawCardObject picked, DrawCardParam.CardData drawn)
    {
        var place = picked.Transform.Position;
        picked.CardItemActive(false);
        mDrawCardObjects.ForEach(static card => card.Mask(true));
        Reveal(DrawMaskObject, true);
        ResultCardObject.Initialize(this, drawn);
        ResultCardObject.SetPosition(place, 1, 0);
        if (drawn.IsMiss) ResultCardObject.Miss();
        else ResultCardObject.Draw();
        yield return WaitFor.Seconds(CardDrawEndWaitSec);
        Reveal(DrawMaskObject, false);
        if (!drawn.IsMiss)
        {
            Fire(Won);
            SetDrawItemText(drawn);
        }
        yield return Tapped();
        if (!drawn.IsMiss) yield return Keep(place);
        Fire(DrawCardParam.DrawCardActive && !drawn.IsMiss ? Next : Ended);
    }

    private IEnumerator Tapped()
    {
        if (!TapWaitEnable || !TapPlate) yield break;
        Reveal(TapPlate, true);
        do yield return null;
        while (TapPlate!.Active && (!DeviceInput.AnyDown || DeviceInput.Back));
        Reveal(TapPlate, false);
    }

    private IEnumerator Keep(Vector3 from)
    {
        DrawCardRewardTable.Refresh();
        if (DrawCardRewardTable.GetLastItemObject()?.Get<CanvasGroup>() is not { } kept) yield break;
        kept.Alpha = 0;
        yield return null;
        PlaySE(SE_CardGetMove);
        yield return ResultCardObject.Move(from, kept.Transform.Position, GetItemMoveSec, DrawCardRewardTable.RewardItemScale, DrawCardRewardTable.RewardItemRotate);
        PlaySE(SE_CardGetMoveEnd);
        kept.Alpha = 1;
        ResultCardObject.CardItemActive(false);
    }

    private void SetDrawItemText(DrawCardParam.CardData card)
    {
        if (card.ToDrop() is not { } drop) return;
        Put(GetItemText, Words("sys.CHALLENGE_CARD_TEXT_2", drop.isGold ? Words("sys.GOLD") : drop.isCoin ? Words("sys.COIN") : drop.Name, Written.Number(drop.num)));
        Reveal(GetItemText, true);
    }
}
