/*
 * Builds the pane for one artifact inside a given area and hands its parts to the fields of an
 * ArtifactWindow, which fills them. Add makes the frame and calls the other methods in turn: Tools
 * for the head, Level, Rarity and Inspiration for the three pages, Making for the panel of an
 * artifact that is still to be made. They return nothing and share the window, so order matters:
 * WindowBody has to be set before Tools and Level, and the tab for rarity before Rarity. The
 * window's ArtifactList and ArtifactScrollList must be there before Add is called, since Tools
 * copies them.
 */
using static Content.Artifacts.ArtifactParts;
using static Content.Artifacts.GearParts;
using static Content.Kit.GrowthParts;
using static VIDA.ArtifactWindow;

namespace Content.Artifacts;

/// <summary>The chosen artifact and the pages on which it grows, as the forge and a unit's slot both show them.</summary>
internal static partial class ArtifactPane
{
    public const float Width = 560;

    /// <param name="kind">Of the buttons that make it grow, which isn’t everywhere the next step.</param>
    public static RectTransform Add(ArtifactWindow window, EngineObject area, string greeting, ButtonKind kind = ButtonKind.Yolk)
    {
        var pane = Ui.Clear(area, "Chosen");
        // The keeper's greeting and the body share the pane, and the body covers all of it, so the
        // greeting can be seen only while the body is off.
        window.NothingSelected = Keeper(pane, "ferrule", "Mother Ferrule", greeting).GameObject;
        var body = Ui.Panel(pane, Plate.Window, 24, 8).Cover();
        window.WindowBody = body.GameObject;
        Tools(window, Head(body, 96));
        window.Status = Statuses(body, 3, 167);
        (window.AbilityListItem, window.EquipInspSkillItem) = (Ability(body, 58), Ability(body, 58));
        window.AbilityListItem.Amount!.Size = 16;
        window.NotWeaponAbility = Ui.Text(body, "It teaches nothing, and is proud of it.", TextLook.Secondary).GameObject;

        // This stack and the one for Making below both grow into what is left of the body. With
        // both on they would divide that space.
        var process = Ui.Stack(body, 8).Grow(1, 1);
        window.mProcessWindow = process.GameObject;
        var pages = Ui.Pages(process, "Level", "Rarity", "Inspiration");
        // Tabs and pages follow the captions above: 0 is the level, 1 the rarity, 2 the
        // inspiration. A caption put in front would shift all these indices.
        var tabs = process.InChildren<TabGroup>()!.Tabs;
        (window.ProcessToggle_Enhance, window.ProcessToggle_Evolution, window.EquipInspSkillTab) = (tabs[0]!, tabs[1]!.Named("Rarer"), tabs[2]!);
        // The kind reaches the buttons of Level and Rarity; the button in Making keeps its own.
        Level(window, pages[0], kind);
        Rarity(window, pages[1], kind);
        Inspiration(window, pages[2]);
        Making(window, Ui.Stack(body, 10).Grow(1, 1));

        (window.DetailWindow, window.RarityUpResult, window.TransmuteResult) = (ArtifactDetailWindow.PATH, ArtifactPopups.Raised, ArtifactPopups.Made);
        (window.KyokaSE, window.ForgeSE) = ("SE_0014", "SE_0014");
        // The window's output leads back into the window itself, so the flush waits for the end of
        // the experience.
        window.Pins().Link(PIN_OUT_EXP_END, window.Pins(), PIN_IN_FLUSH);
        return pane;
    }

    private static void Tools(ArtifactWindow window, ArtifactIcon head)
    {
        // OwnerIcon is the inner icon and Owner the object around it, so switching Owner off takes
        // the surrounding with it.
        head.Owner = (head.OwnerIcon = Wearer(head.Frame!, 42)).Transform.Parent!.GameObject;
        // Two buttons of 39 and the gap of 6 make 84, so each line of tools is filled exactly.
        var tools = Ui.Stack(head, 8).Size(width: 84);
        var marks = Ui.Line(tools, 6);
        // One node serves both hearts through separate inputs, and both of its results refresh the
        // window.
        var favourite = window.WindowBody.Node<FlowNode_ReqArtifactFavorite>();
        favourite.Link(FlowNode_ReqArtifactFavorite.PIN_OUT_ADDED, window.Pins(), PIN_IN_REFRESH);
        favourite.Link(FlowNode_ReqArtifactFavorite.PIN_OUT_REMOVED, window.Pins(), PIN_IN_REFRESH);
        var plain = Small(marks, "Favourite", Sign.Heart).Leads(favourite, FlowNode_ReqArtifactFavorite.PIN_IN_ADD);
        plain.Face!.InChildren<Image>()!.Colored(Skin.Line);
        window.FavoriteButton = plain.GameObject;
        Small(marks, "Details", Sign.Book).Click(window.ShowDetail);
        // Placed at the left edge in the same size, this heart lies exactly over the plain one.
        // Switching head.Favorite therefore changes both the look and what a press does.
        var lit = Small(marks, "No favourite", Sign.Heart).Place(Align.MiddleLeft, 0, 0, 39, 38).Leads(favourite, FlowNode_ReqArtifactFavorite.PIN_IN_REMOVE);
        lit.Face!.InChildren<Image>()!.Colored(Skin.Iron);
        head.Favorite = lit.GameObject;

        var line = Ui.Line(tools, 6);
        var steps = line.GameObject.Add<ArtifactWindowEventHandler>();
        (steps.mArtifactList, steps.mArtifactScrollList) = (window.ArtifactList, window.ArtifactScrollList);
        steps.mBackButton = Small(line, "Before", Sign.Back).Click(steps.OnBackButton);
        steps.mForwardButton = Small(line, "After", Sign.Next).Click(steps.OnForwardButton);

        static VIDA_Button Small(EngineObject on, string name, Sign sign) => Ui.Button(on, "", size: ButtonSize.Small, icon: sign).Named(name).Size(39, 38);
    }

    private static void Level(ArtifactWindow window, ColumnLayout page, ButtonKind kind)
    {
        var line = Ui.Line(page, 8).Size(height: 40);
        // The panel sits on the window's body, not on this page, though its labels are here; so it
        // doesn't depend on the page being open.
        var bar = window.ExpPanel = window.WindowBody.Add<ExpPanel>();
        Ui.Text(line, "Level", TextLook.Heading);
        // From left to right the line reads, for example, "Level 12 / 40", the gauge, "350 to go".
        bar.Level = Ui.Text(line, "", TextLook.Title);
        Ui.Text(line, "/", TextLook.Secondary);
        bar.LevelMax = Ui.Text(line, "", TextLook.Number).Colored(Skin.Ink2);
        bar.ExpSlider = Ui.Gauge(line, GaugeKind.Experience, 0).Grow();
        bar.ValueLeft = Ui.Text(line, "", TextLook.Secondary);
        Ui.Text(line, "to go", TextLook.Secondary);
        window.KyokaNote = Ui.Text(page, "", TextLook.Secondary);
        Ui.Space(page);
        var bottom = Ui.Line(page, 0, Align.LowerLeft);
        window.KyokaListItem = Stack(Ui.Line(bottom, 2).Grow());
        window.ExpMaxLvupBtn = Ui.Button(bottom, "Level up", kind, ButtonSize.Main).Size(width: 230);
    }

    private static void Rarity(ArtifactWindow window, ColumnLayout page, ButtonKind kind)
    {
        // The highlight belongs to the tab rather than the page, so it can be seen while another
        // page is open.
        window.RarityUpHilit = Ui.Grows(Ui.WhileClosed(window.ProcessToggle_Evolution));
        window.RarityUpNote = Ui.Text(page, "", TextLook.Strong);
        Ui.Space(page);
        var bottom = Ui.Line(page, 0, Align.LowerLeft);
        window.RarityUpListItem = Stack(Ui.Line(bottom, 2).Grow());
        var right = Ui.Stack(bottom, 6).Size(width: 210);
        window.RarityUpCost = Price(Ui.Line(right, 6, Align.MiddleCenter));
        window.RarityUpButton = Ui.Button(right, "Raise it", kind, ButtonSize.Main).Named("Temper").Grow()
            .Leads(window.Pins(), PIN_IN_RARITY_UP).WhyNot("The note beside it says what is missing.");
    }

    private static void Making(ArtifactWindow window, ColumnLayout page)
    {
        window.TransmutePanel = page.GameObject;
        Ui.Text(page, "It takes", TextLook.Heading);
        var row = Ui.Row<MaterialPanel>(page, 96);
        // The item shows no count of its own because the labels beside it do.
        Things.Item(row, 72, counted: false);
        var words = Ui.Stack(row, 6).Share();
        window.TransmuteCondition = Ui.Text(words, "", TextLook.Strong);
        var count = Ui.Line(words, 6);
        // The slash is made within the tuple below, between Num and Req, only for its place in the
        // line, as in "12 / 50"; nothing keeps it.
        row.Slider = Ui.Gauge(count, GaugeKind.Jewel, 0).Grow();
        (row.Num, _, row.Req) = (Ui.Text(count, "", TextLook.Number), Ui.Text(count, "/", TextLook.Secondary), Ui.Text(count, "", TextLook.Number));
        window.TransmuteMaterial = row;
        Ui.Text(page, "Foes leave pieces behind, and so do artifacts that you take apart.", TextLook.Secondary);
        Ui.Space(page);
        var bottom = Ui.Line(page, 10, Align.MiddleRight);
        window.TransmuteCost = Price(bottom);
        Ui.Button(bottom, "Make it", ButtonKind.Yolk, ButtonSize.Main, Sign.Anvil).Named("Make it").Leads(window.Pins(), PIN_IN_TRANSMUTE);
    }

    /// <summary>
    /// Unlike Ui.Stack, this makes a single tile, hidden from the start, which Level and Rarity
    /// hand over as their list items.
    /// </summary>
    private static GrowthRow Stack(EngineObject line) => GrowthParts.Tile(line, 76, 90).Hidden();
}
