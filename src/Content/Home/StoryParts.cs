using Content.Tables;
using eStoryPart = VIDA.GameManager.eStoryPart;

namespace Content.Home;

/// <summary>The parts of the story, to choose from on the world's map.</summary>
internal static class StoryParts
{
    private const float Width = 312, Picture = 178;

    /// <summary>A button for the map, which shows the lands of one part at a time. A part that has just opened shows itself.</summary>
    public static void AddTo(WorldMapManager map, RectTransform pins)
    {
        var lands = pins.GameObject.Add<WorldMapLands>();
        var button = Ui.Button(pins, "Parts of the story", icon: Sign.Book, size: ButtonSize.Small).Named("Parts").Place(Align.LowerLeft, 14, 14, 290, 46);
        (lands.Part, lands.Elsewhere) = (button.InChildren<Label>(), World.Flag(button, 264, 20));

        var choice = map.Popup(Window, "Chosen");
        button.Heard(map, "WORLD_PARTS").Link(choice, "Create");
        map.Pins().Link(WorldMapManager.PIN_OUT_SECTIONS, map.Node<FlowNode_JudgeActionReleaseStartPart>())
            .Link(FlowNode_JudgeActionReleaseStartPart.PIN_OUT_SHOW, choice, "Create");
        choice.Link("Chosen", map.Node<FlowNode_UpdateParameter>(n => n.Target = pins.GameObject), "UpdateAll")
            .Link(map.Pins(), WorldMapManager.PIN_IN_SHOW_SECTIONS);
    }

    [Tree("UI/StoryParts")]
    private static GameObject Window()
    {
        var window = Ui.Dialog<StoryPartSelectWindow>("StoryParts", WindowSize.Large);
        Ui.Header(window, "Parts of the story", exit: "Closed");
        var cards = Ui.Line(window, 18, Align.UpperCenter);
        var pins = window.Pins();
        window.Node<FlowNode_Startup>().Link(pins, StoryPartSelectWindow.PIN_INPUT_INIT);
        window.mPartIcon_1 = Part(eStoryPart.Part1, StoryPartSelectWindow.PIN_INPUT_SELECT_PART1, StoryPartSelectWindow.PIN_OUTPUT_SELECT_PART1);
        window.mPartIcon_Makuai = Part(eStoryPart.Makuai, StoryPartSelectWindow.PIN_INPUT_SELECT_MAKUAI, StoryPartSelectWindow.PIN_OUTPUT_SELECT_MAKUAI);
        window.mPartIcon_2 = Part(eStoryPart.Part2, StoryPartSelectWindow.PIN_INPUT_SELECT_PART2, StoryPartSelectWindow.PIN_OUTPUT_SELECT_PART2);
        pins.Link(StoryPartSelectWindow.PIN_OUTPUT_UNLOCK_ANIMATION_START, window.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_1027"));
        pins.Link(StoryPartSelectWindow.PIN_OUTPUT_UNLOCK_ANIMATION_END, window.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_0012"));
        return window.GameObject;

        StoryPartIcon Part(eStoryPart part, int tapped, int chosen)
        {
            var icon = Card(cards, Sheet.Read("Parts").Rows.Find(row => row.Int("part") == (int)part)!, out var button);
            button.Heard(window, $"STORYPARTS_{tapped}").Link(pins, tapped);
            pins.Link(chosen, window.Node<FlowNode_JumpToStoryChapter>(n => n.ChapterId = part))
                .Link(window.Exit("Chosen"));
            return icon;
        }
    }

    private static StoryPartIcon Card(EngineObject cards, Sheet.Row part, out VIDA_Button button)
    {
        var card = Ui.Panel(cards, Plate.Card, 14, 6).Named(part["iname"]).Size(Width, 284);
        var icon = card.GameObject.Add<StoryPartIcon>();
        var scene = Ui.Image(card, Color.FromRgb(0x2A46A4)).Named("Scene").Size(Width - 28, Picture);
        scene.GameObject.Add<ClipArea>();
        icon.MainIcon = Ui.Picture(scene, Ref.To<Texture2D>("MapPictures/Alone/" + part["picture"])).Place(Align.MiddleCenter, 0, 0, 306, 179).GameObject;
        icon.LockCover = Ui.LockCover(scene, $"sys.STORY_PART_{part["part"]}_LOCKED");
        var breaking = Ui.Clear(scene, "Breaking").Hidden();
        Ui.LockCover(breaking, "").Cover();
        icon.UnlockAnimator = breaking.Plays(new MotionGraph().State("shut", new MotionClip().Fade(1, 1, 0))
            .State("open", new MotionClip().Fade(1, 0, 0.5f, begin: 0.9f).Zoom(1, 1.5f, 0.5f, begin: 0.9f))).Get<Animator>();
        Ui.Text(card, part["name"], TextLook.Name);
        Ui.Text(card, part["about"], TextLook.Secondary);
        (icon.Here, icon.New) = (World.Flag(card, 20, -20), Ui.New(card).GameObject);
        button = Ui.Press(card);
        return icon;
    }
}
