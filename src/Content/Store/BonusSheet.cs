using Content.Missions;
using Content.Quests;
using Content.Shops;
using Content.Summons;

namespace Content.Store;

/// <summary>A gem bonus on the notice board.</summary>
internal static class BonusSheet
{
    /// <summary>A ring that fills. What stands around it is placed by the code.</summary>
    public static Image Ring(EngineObject parent, out Image arc)
    {
        var ring = Ui.Image(parent, Stall.Piece("ring")).Named("Ring").Size(500, 500);
        ring.Color = Skin.Line;
        arc = Ui.Image(ring, Stall.Piece("ring")).Cover();
        (arc.Color, arc.Kind, arc.Fill) = (Skin.Copper, ImageKind.Filled, FillKind.Radial);
        return ring;
    }

    [Tree("UI/BoardGemRing")]
    public static GameObject GemRing()
    {
        var top = Ui.MakeRect("BoardGemRing");
        top.Cover();
        var window = Ui.Panel(top, Plate.None, 24, 14).Named("Sheet").Cover().GameObject.Add<UlmyCoinBuyUseBonusWindow>();
        var sides = Ui.Line(window, 24).Grow(1, 1);
        var ring = Ring(sides, out var arc);
        window.progressImage = arc;
        var middle = Ui.Stack(ring, 4).Place(Align.MiddleCenter, 0, 0, 220, 170);
        Ui.Image(Ui.Line(middle, align: Align.MiddleCenter), Stall.Piece("ware_2")).Size(120, 90);
        window.countText = Ui.Text(middle, "", TextLook.KeyNumber, Align.MiddleCenter);
        window.CountLabel = Ui.Text(middle, "", TextLook.Secondary, Align.MiddleCenter);

        var plate = Ui.Panel(ring, Plate.Row, 8, 0).Named("Tier").Place(Align.MiddleCenter, 0, 190, 104, 80);
        var tier = window.RewardTemplate = plate.GameObject.Add<UlmyCoinBuyUseBonusTierButton>();
        (tier.Chosen, tier.Button) = (MissionRoom.Chosen(plate), Ui.Press(plate));
        (tier.TierText, tier.SpendAmount) = (Ui.Text(plate, "", TextLook.Name, Align.MiddleCenter), Ui.Text(plate, "", TextLook.Secondary, Align.MiddleCenter));
        tier.ClaimEffect = Ui.Waits(plate);
        var stamp = Ui.Icon(plate, Sign.Check).Place(Align.UpperRight, -4, -4, 28, 28);
        (stamp.Color, tier.GetStamp) = (Skin.Copper, stamp.GameObject);

        var side = Ui.Stack(sides, 16);
        window.BGUnitImage = Ui.Picture(Ui.Line(side, align: Align.MiddleCenter)).Named("Guest").Size(150, 150);
        var info = Ui.Stack(side, 4);
        (window.infoContainer, window.infoText, window.infoRewardText) = (info.GameObject, Ui.Text(info, "", TextLook.Heading), Ui.Text(info, "", TextLook.Secondary));
        var detail = side.GameObject.Add<UlmyCoinBuyUseBonusRewardDetail>();
        var goods = Ui.Panel(side, Plate.Inset, 16, 12);
        (detail.mainWindow, detail.RewardRoot, detail.tierText) = (window, goods.GameObject, Ui.Text(goods, "", TextLook.Name, Align.MiddleCenter));
        var good = Things.NamedGift(Ui.Line(goods, 8, Align.MiddleCenter));
        good.InChildren<GiftRecieveItem>()!.Explained();
        detail.RewardTemplate = good.GameObject;
        var pins = window.Pins();
        detail.claimButton = Ui.Button(Ui.Line(goods), "sys.TROPHY_BTN_GO", ButtonKind.Cobalt).Grow().Named("Claim").Leads(pins, "Claim Button");
        detail.claimText = detail.claimButton.InChildren<Label>();
        detail.CompletedLabel = Ui.Text(side, "sys.STORE_ALL_COLLECTED", TextLook.Name, Align.MiddleCenter).Hidden().GameObject;

        var fetch = window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_ReqCoinBuyUseBonusDetail>());
        fetch.Link("End", pins, "Initialize");
        fetch.Link("No data", window.Message("sys.STORE_EMPTY"));
        var progress = pins.Link("Request Progress", window.Node<FlowNode_ReqCoinBuyUseBonusProgress>());
        progress.Link("End", pins, "Refresh").Link("Refresh Tier", detail.Pins(), "Refresh");
        var claim = pins.Link("Receive Reward", window.Node<FlowNode_ReqCoinBuyUseBonusReward>().Ignores("No data"));
        claim.Link("End", pins, "Refresh");
        claim.Link("End", window.Unpacks("GEM_BONUS"));
        pins.Link("Go to Gacha", window.To(KilnRoom.Name));
        pins.Link("Go to Shop", window.Popup(GemShop.Screen), "Create").Link("Destroyed", progress);
        return top.GameObject;
    }
}
