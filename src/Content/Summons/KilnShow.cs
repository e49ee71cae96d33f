/*
 * Builds the screen that plays the results of a summon and fills in the fields of GachaController,
 * which runs the show. Screen lays out the backdrop, the stage and a hidden result layer; Pages,
 * Panel and CardUnit fill that layer with small cards, one large result, and a picture with a line
 * of text. The large panel and the card unit move by motion graphs that change state when
 * parameters such as "rariry" are set. The links at the end of Screen time the steps between the
 * controller's pins and lead to the exit. Object names count, since the motion clips find their
 * targets by path.
 */
using static VIDA.GachaController;

namespace Content.Summons;

/// <summary>The show of a summon: a stage for the cuts, the panel that shows one result large, and a page of small ones.</summary>
internal static class KilnShow
{
    /// <summary>Raised at the end, for those who don't open the show as a window.</summary>
    public const string Over = "KILN_SHOW_OVER";

    /// <summary>
    /// Children are made from back to front: the night, the stage, the results, and the skip button
    /// over them. The result layer starts hidden, and so do the pages, the gauge and the large
    /// panel inside it; the controller gets hold of them through its fields.
    /// </summary>
    [Tree("UI/GachaAnim2")]
    public static GameObject Screen()
    {
        var top = Kiln.Sheet("GachaAnim");
        var show = top.GameObject.Add<GachaController>();
        top.GameObject.Add<GachaVoice>().DirectCharName = "dorrit";
        Ui.Image(top, Skin.Ink).Named("Night").Cover().RaycastTarget = false;
        (show.Stage, show.UNIT_GET_VOICE_DELAY) = (Ui.Clear(top, "Stage"), 0.3f);
        var layer = Ui.Clear(top, "Results");
        show.DropMaterial = layer.Hidden().GameObject;
        Pages(show, layer);
        show.OpenMaterial = Panel(layer).Hidden().GameObject;
        show.LithographBases = [Kiln.Piece("tablet_0"), Kiln.Piece("tablet_1"), Kiln.Piece("tablet_2")];
        var gauge = Ui.Clear(layer, "Gauge");
        ShardGauges.Make<GachaUnitShard>(gauge, 320, -130);
        show.GaugeObject = gauge.Hidden().GameObject;
        CardUnit(show, layer);
        // The place of this sweep matters. Parts made above it lose their taps, while the skip
        // button is made below it and keeps its own. Inactive parts are included because the
        // result layer is hidden by now.
        foreach (var graphic in top.AllInChildren<Graphic>(inactive: true)) graphic.RaycastTarget = false; // taps go through to the show

        Ui.Text(layer, "sys.KILN_TAP_ON", TextLook.Secondary, Align.MiddleCenter).Place(Align.LowerCenter, 0, 18, 400, 28);
        Ui.Button(top, "sys.KILN_SKIP", icon: Sign.Speed).Place(Align.UpperRight, -24, -18, 172, 48).Click("GACHAANIM_SKIP").GoesBack();
        var pins = show.Pins();
        top.Event("GACHAANIM_SKIP").Link(pins, PIN_IN_SKIP_ALL);
        // Link gives back the node it leads to, so the chain goes on from the delay: a page that
        // waits stands for 1.2 seconds before the next one is asked for.
        pins.Link(PIN_OT_PAGE_WAITS, top.Node<FlowNode_Delay>(static n => n.Timer = 1.2f), "Start").Link("Finished", pins, PIN_IN_NEXT_PAGE);
        // The card unit needs no step in between here, so its request goes straight back in as the
        // start. Half a second then passes between started and finished, and the reset leads on to
        // the next phase.
        pins.Link(PIN_OT_CARD_UNIT, pins, PIN_IN_CARD_UNIT_START);
        pins.Link(PIN_OT_CARD_UNIT_STARTED, top.Node<FlowNode_Delay>(static n => n.Timer = 0.5f), "Start").Link("Finished", pins, PIN_IN_CARD_UNIT_FINISHED);
        pins.Link(PIN_OT_CARD_UNIT_RESET, pins, PIN_IN_NEXT_PHASE);
        top.Local(FinishEvent).Link(top.Exit("Finished")).Link(top.Raising(Over));
        return top.GameObject;
    }

    /// <summary>One result on its tablet, with its name beside it. The motion goes by the number "rariry", from 1.</summary>
    public static GachaDropView Panel(EngineObject parent)
    {
        // The rays, the glow, the tablet and the figure share this x and so stay on one axis,
        // while the words stand to the right at 320.
        const float left = -250;
        var panel = Ui.Clear(parent, "Panel");
        panel.GameObject.Add<CanvasGroup>();
        panel.GameObject.Add<SoundTrigger>();
        var view = panel.GameObject.Add<GachaDropView>();
        Ui.Image(panel, Kiln.Piece("wall_night")).Named("Wall").Cover();
        view.Shine = Kiln.Rays(Kiln.Group(panel, "Rays", left), 0, 0, 1300).GameObject;
        Kiln.Picture(panel, "glow", left, 0, 900, 900).Named("lithograph_eff").Color = Color.White with { A = 0.45f };
        Kiln.Picture(panel, "tablet_0", left, -10, 500, 510).Named("lithograph_col");
        (view.IsLarge, view.Picture) = (true, Ui.Picture(Kiln.Group(panel, "Figure", left, 10, 580, 580)).Cover());
        view.Composite = view.Picture.GameObject.Add<ConceptCardCompositeRenderer>();
        (view.Composite.Image, view.Composite.OverlayImageTemplate) = (view.Picture, Ui.Picture(view.Picture).Place(Align.UpperLeft, 0, 0, 580, 464).Hidden());

        var words = Kiln.Group(panel, "Words", 320, 90, 500, 200);
        var plate = Ui.Panel(words, Plate.Window, 22, 2).Cover();
        plate.Get<ColumnLayout>()!.ChildAlign = Align.MiddleCenter;
        var name = Ui.Line(plate, 10, Align.MiddleCenter);
        view.Name = Ui.Text(name, "", TextLook.Title, Align.MiddleCenter);
        view.Name.Size = 42;
        view.Count = Ui.Text(name, "", TextLook.Name);
        view.About = Ui.Text(plate, "", TextLook.Body, Align.MiddleCenter);
        view.Pips = Kiln.Pips(plate, 42);
        view.Element = UnitParts.Element(plate, 76);
        view.RuneSet = Runes.RuneParts.SetSign(Ui.Make<RectTransform>(plate, "Set").Place(Align.UpperLeft, -26, 26, 64, 64));
        var fresh = Ui.Tag(plate, Align.UpperRight, 12, 14, look: TagLook.Yolk);
        Ui.Word(fresh, "sys.KILN_NEW", 20);
        panel.GameObject.Add<GachaDropIconBadge>().m_NewBadge = fresh.GameObject;
        var shards = Ui.Tag(plate, Align.UpperRight, 12, 14);
        Ui.Icon(shards, Sign.Link, 18).Color = Kiln.Fires[0];
        (view.Shards, view.ShardCount) = (shards.GameObject, Ui.Word(shards, size: 20));
        // Made last so that it lies over the whole panel. Until a reveal fades it out it is plain
        // white, and it goes unseen only because "closed" fades the panel to 0.
        Ui.Image(panel, Color.White).Named("Flash").Cover();

        // The reveals start from "closed", so the panel has to be closed again between two
        // results. An item borrows the reveal of rarity 2, with its figure at half size.
        var motion = new MotionGraph().State("closed", new MotionClip().Fade(0, 0, 0)).State("leaving", new MotionClip().Fade(1, 0, 0.2f))
            .State("DropMaterial_item1", Reveal(2, 0.5f)).Go("DropMaterial_item1", "item", true, from: "closed");
        for (int rarity = 1; rarity <= 6; rarity++)
            motion.State($"DropMaterial_rare{rarity}", Reveal(rarity, 1)).Go($"DropMaterial_rare{rarity}", "rariry", rarity, from: "closed");
        // The names in Knows are parameters that the graph accepts although no change of state
        // here depends on them.
        return view.Plays(motion.Go("leaving", "cardunit", true).Knows("closed", "shard", "ccard", "pickup"));
    }

    // The rarest stand a moment as a shadow before their colours and the rays come.
    private static MotionClip Reveal(int rarity, float size)
    {
        // Without a wait the figure is recoloured from white to white, which changes nothing. With
        // 0.25 it stays in ink until then, and the words follow at 0.3 seconds.
        float wait = rarity > GachaDropView.TopRarity ? 0.25f : 0;
        // The paths must match the names given in Panel. Rarity 1 plays SE_1027 and rarity 5
        // SE_1031; 6 is held to the same sound by the Min. A size of 0.5 lets the figure grow from
        // 0.35 to 0.5.
        return new MotionClip().Fade(1, 1, 0).Fade(0.9f, 0, 0.3f, path: "Flash")
            .Zoom(0.85f, 1, 0.25f, Ease.Pop, "lithograph_col").Zoom(0.7f * size, size, 0.3f, Ease.Pop, "Figure")
            .Recolor(wait > 0 ? Skin.Ink : Color.White, Color.White, 0.15f, path: "Figure/Picture", begin: wait)
            .Zoom(0, 1, 0.3f, path: "Rays", begin: wait)
            .Fade(0, 1, 0.15f, path: "Words", begin: wait + 0.05f).Move(new(60, 0), default, 0.25f, path: "Words", begin: wait + 0.05f)
            .Call(nameof(SoundTrigger.PlaySE), wait, $"SE_{1026 + Math.Min(rarity, 5)}");
    }

    private static void Pages(GachaController show, RectTransform layer)
    {
        var pages = Ui.Clear(layer, "Pages");
        for (int count = 1; count <= MAX_VIEW_STONE; count++)
        {
            var page = Ui.Clear(pages, $"item_{count}").Hidden();
            for (int i = 0; i < count; i++)
            {
                // Number of places in this row, by which it is centred. With 7 results the second
                // row holds min(5, 7 - 5) = 2, at x -114 and 114 and y -130; the first holds 5,
                // from -456 to 456 at y 130.
                int inRow = Math.Min(5, count - i / 5 * 5);
                Ui.Make<RectTransform>(page, $"item_{i + 1}").Place(Align.MiddleCenter, (i % 5 - (inRow - 1) / 2f) * 228, count > 5 ? 130 - i / 5 * 260 : 0, 222, 250);
            }
        }
        var tile = Ui.Clear(pages, "Tile");
        var values = tile.GameObject.Add<SerializeValueBehaviour>().m_List;
        // One card is entered under all four kinds, so whichever kind is looked up leads to the
        // same object.
        var card = Kiln.Card(tile, 168, rays: true).GameObject;
        foreach (string kind in (string[])["unit", "item", "artifact", "concept_card"]) values.AddField(kind, card);
        tile.GameObject.Add<SoundTrigger>();
        tile.Plays(new MotionGraph().State("turning", new MotionClip().Zoom(0.3f, 1, 0.2f, Ease.Pop).Call(nameof(SoundTrigger.PlaySE), 0, "SE_1027")));
        (show.OpenItem, show.ThumbnailPool, show.ThumbnailTemlate) = (pages.Hidden().GameObject, pages, tile.Hidden().GameObject);
    }

    private static void CardUnit(GachaController show, RectTransform layer)
    {
        var panel = Kiln.Group(layer, "CardUnit");
        show.GetUnitImage = Ui.Picture(panel).Place(Align.MiddleCenter, 0, 50, 480, 540);
        show.GetUnitDescriptionText = Ui.Text(panel, "", TextLook.Title, Align.MiddleCenter).Place(Align.MiddleCenter, 0, -270, 1000, 60);
        var motion = new MotionGraph().State("closed", new MotionClip().Fade(0, 0, 0)).State("open", new MotionClip().Fade(0, 1, 0.2f).Zoom(0.8f, 1, 0.3f, Ease.Pop));
        // Rarity 0 closes the panel again; 1 to 6 open it in the same way.
        for (int rarity = 0; rarity <= 6; rarity++) motion.Go(rarity == 0 ? "closed" : "open", "rariry", rarity);
        show.GetUnitAnimator = panel.Plays(motion).Get<Animator>();
    }
}
