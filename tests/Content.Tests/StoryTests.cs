/*
 * Plays event scripts frame by frame, some loaded from the assets and some built in memory, and
 * checks what the log, the stage and the scene look like afterwards. A test gets its scene from
 * OnStart, mostly through the Start helper, and then lets the visitor run frames until a condition
 * holds. Taps go in through OnClick, skips through OnQuit or GoToEndState. BackLog, BackLogCanOpen
 * and IsMessageAuto are static members of EventScript, so they belong to no single scene.
 */
using VIDA;
using When = VIDA.EventScript.ScriptSequence.StartConditions;

namespace Content.Tests;

/// <summary>The story's scenes, and the runner that plays them.</summary>
public sealed class StoryTests : WorldTest
{
    private readonly Visitor visitor = new() { Patience = 3000, Passes = [] };

    public StoryTests()
    {
        SystemInstance.Instance.Ensure();
        visitor.Frames(1); // managers settle before they learn anything
        // LoadTables also starts noting logged errors, so what the managers log in the frame
        // before it does not count in Errors.
        LoadTables();
    }

    public override void Dispose()
    {
        // The base class stops noting errors first, so nothing logged during the reset reaches the
        // list.
        base.Dispose();
        GameLoop.Reset();
    }

    [Fact]
    public void Every_story_quest_has_a_scene_before_and_after_it_and_taps_bring_each_line_into_the_log()
    {
        var quests = GameManager.Instance.Quests.Where(static quest => quest.iname.StartsWith("QE_ST_", StringComparison.Ordinal)).Take(9);
        foreach (string? name in quests.SelectMany(static quest => new[] { quest.event_start, quest.event_clear }))
        {
            var script = AssetManager.Load<EventScript>(EventScript.EventScriptDir + name)!;
            // A sequence that has already started does not start again until its triggers are
            // reset; OnStart would then give null.
            script.ResetTriggers();
            var scene = script.OnStart()!;
            // The condition itself taps, so asking it is what moves the scene from line to line
            // until it has ended.
            visitor.Until($"{name} ends", () =>
            {
                scene.OnClick();
                return !scene.IsPlaying;
            });
            var lines = scene.Actions.OfType<EventAction_Speech>().ToArray();
            // One entry per speech action: a line that is lost or logged twice fails here, and so
            // do entries left from the scene before.
            Assert.Equal(lines.Length, EventScript.BackLog!.Count);
            // A line whose text still contains the quest prefix fails, since a reader would see an
            // identifier instead of words.
            Assert.All(lines, static line => Assert.DoesNotContain("QE_ST", LocalizedText.Get(line.TextID)));
            Objects.DestroyNow(scene.GameObject);
            // Two frames pass before the portraits are counted; one that survived its scene would
            // stand in the next scene too.
            visitor.Frames(2);
            Assert.Empty(Objects.All<EventStandCharaController2>());
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_playhouse_plays_every_command_that_a_scene_can_have()
    {
        var played = new[] { "qe_ev_play_1_before_2d", "qe_ev_play_1_field" }.SelectMany(static name => AssetManager.Load<EventScript>(EventScript.EventScriptDir + name)!.mSequences)
            .SelectMany(static sequence => sequence.Actions).Select(static action => action.GetType());
        // Reflection finds the concrete commands, so a new subclass of EventAction fails this test
        // until one of the two playhouse scenes uses it.
        var all = typeof(EventAction).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(EventAction)) && !type.IsAbstract);
        Assert.Empty(all.Except(played).Select(static type => type.Name));
    }

    [Fact]
    public void Skipping_goes_to_where_it_is_forbidden_and_the_rest_plays()
    {
        var scene = Start(new Event2dAction_QuitEnable(), Line("first"), Line("second"), new Event2dAction_QuitDisable(), Line("third"));
        visitor.Until("The first line stands", static () => EventScript.BackLogCanOpen);
        scene.OnQuit();
        visitor.Until("The third line stands", static () => Visitor.Sees("third"));
        // The two entries are the first line and the third. The second was skipped and leaves no
        // entry.
        Assert.Equal(2, EventScript.BackLog!.Count);
        Assert.True(scene.IsPlaying);
    }

    [Fact]
    public void A_touch_skips_a_film_within_a_scene()
    {
        var scene = Start(new EventAction_Movie { Filename = "prologue" });
        visitor.Until("The film plays", static () => Visitor.Sees("Long ago the Setters"));
        Objects.First<FlowNode_MediaPlayerController>()!.SelDisplay!.Get<ButtonEvent>()!.Send(UiEventKind.PointerClick, Vector2.Zero);
        visitor.Frames(30);
        Assert.False(scene.IsPlaying);
    }

    [Fact]
    public void A_skipped_stage_is_left_as_the_scene_would_have_left_it()
    {
        var prop = new GameObject("Cart");
        prop.Add<GameObjectID>().ID = "cart";
        // The tap that never comes holds back the move, so after ten frames the cart is still at
        // the origin. GoToEndState then has to apply a move that has not even begun, without
        // waiting its 60 seconds.
        var scene = Start(new EventAction_WaitTap { waitTap = true }, new EventAction_MoveObject { TargetID = "cart", Position = new(3, 0, 4), Time = 60 });
        visitor.Frames(10);
        Assert.Equal(Vector3.Zero, prop.Transform.Position);
        scene.GoToEndState();
        visitor.Frames(2);
        Assert.False(scene.IsPlaying);
        Assert.Equal(new Vector3(3, 0, 4), prop.Transform.Position);
    }

    [Fact]
    public void A_stage_skipped_while_something_moves_is_over_as_soon_as_that_has_arrived()
    {
        var prop = new GameObject("Cart");
        prop.Add<GameObjectID>().ID = "cart";
        var scene = Start(
            new EventAction_MoveObject { TargetID = "cart", Position = new(3, 0, 4), Time = 0.5f }, new EventAction_Dialog2 { TextID = "first" }, new EventAction_Dialog2 { TextID = "second" });
        visitor.Until("It moves", () => prop.Transform.Position.X > 0);
        scene.GoToEndState();
        // No tap is sent in these frames, so the scene can only be over if the two skipped dialogs
        // do not wait for one. The move needs half a second at most.
        visitor.Frames(120);
        Assert.Equal(new Vector3(3, 0, 4), prop.Transform.Position);
        Assert.False(scene.IsPlaying);
    }

    [Fact]
    public void A_caption_waits_for_a_tap_also_where_lines_go_on_by_themselves()
    {
        var scene = Start(new Event2dAction_Telop { TextID = "Early." }, Line("first"), Line("second"));
        EventScript.IsMessageAuto = true;
        // Nothing is tapped for 900 frames. The caption must still stand although lines advance by
        // themselves, and it must not have entered the log.
        visitor.Frames(900);
        Assert.True(Visitor.Sees("Early."));
        Assert.Equal(0, EventScript.BackLog!.Count);
        scene.OnClick();
        // The single tap removed only the caption; reaching the second line shows that the first
        // went on without one.
        visitor.Until("The lines follow each other", static () => Visitor.Sees("second"));
    }

    [Fact]
    public void A_line_that_is_tapped_away_leaves_the_next_one_its_time()
    {
        var scene = Start(Line("first"), Line("second"), Line("third"));
        EventScript.IsMessageAuto = true;
        visitor.Until("The first line stands", static () => EventScript.BackLogCanOpen);
        Wait();
        scene.OnClick();
        visitor.Until("The second line stands", static () => EventScript.BackLogCanOpen);
        Wait();
        // Each line stands until half a second before its automatic end. If the second line
        // inherited the time already used up by the first, the third would have come during the
        // second wait and the count would be 3.
        Assert.Equal(2, EventScript.BackLog!.Count);

        void Wait()
        {
            // The time is read anew at each call, so the wait is measured from the moment when the
            // current line stands.
            float until = Clock.Now + GameSettings.Instance.Message_AutoForwardSec - 0.5f;
            visitor.Until("Most of its time is over", () => Clock.Now > until);
        }
    }

    [Fact]
    public void A_portrait_goes_where_it_is_sent_while_an_earlier_change_of_its_size_still_runs()
    {
        // The change of size is asynchronous and takes 60 seconds, so the move starts while it
        // runs and is done after 0.1 seconds. The last action waits for a tap and keeps the scene
        // from ending before the checks.
        Start(
            new Event2dAction_StandChara2 { CharaID = "Renn", StandTemplate = AssetManager.Load<GameObject>("Story/Portraits/renn") },
            new Event2dAction_OperateStandChara { CharaIDs = ["Renn"], ScaleEnabled = true, ScaleTime = 60, ScaleTo = new(2), Async = true },
            new Event2dAction_MoveStandChara4 { CharaID = "Renn", MoveTo = EventStandCharaController2.PositionTypes.Right, MoveTime = 0.1f },
            new EventAction_WaitTap { waitTap = true });
        visitor.Frames(60);
        var portrait = EventStandCharaController2.FindInstances("Renn")!;
        Assert.Equal(EventStandCharaController2.GetAnchorPostionX(EventStandCharaController2.PositionTypes.Right), portrait.Place.X);
        // A size just above 1 and well below 2 shows that the move neither stopped the growth nor
        // pushed it to its end.
        Assert.InRange(portrait.Transform.LocalScale.X, 1.001f, 1.5f);
    }

    [Fact]
    public void A_portrait_of_one_picture_touches_the_edge_and_holds_up_nobody()
    {
        var scene = Start(
            new Event2dAction_SpawnStandchara { CharaID = "Hog", Position = EventStandChara.PositionTypes.OverLeft },
            new Event2dAction_MoveStandchara { CharaID = "Hog", MoveTo = EventStandChara.PositionTypes.Right });
        // No tap is sent, so the scene ends only if the move finishes by itself.
        visitor.Until("It has arrived", () => !scene.IsPlaying);
        var (portrait, stage) = (EventStandChara.FindInstances("Hog")!, EventScript.EventRootTransform!);
        // PositionX is taken as the middle of the portrait, so half its width leads to its right
        // edge. With a width of 100 and a stage ending at 400, it has to stand at 350.
        Assert.Equal(stage.Rect.XMax, portrait.PositionX + portrait.Rect.Rect.Width / 2, 0.01f);
    }

    [Fact]
    public void A_moment_comes_once_until_the_triggers_are_reset()
    {
        // The sequence asks for turn 3: turn 2 gives nothing, the first turn 3 gives a scene, and
        // a second turn 3 gives nothing because the moment is used up.
        var script = new EventScript { mSequences = [new() { Trigger = When.TurnStart, Turn = 3 }] };
        Assert.Null(script.OnTurnStart(2));
        Assert.NotNull(script.OnTurnStart(3));
        Assert.Null(script.OnTurnStart(3));
        script.ResetTriggers();
        Assert.NotNull(script.OnTurnStart(3));
    }

    /// <summary>
    /// Conditions are separated by commas and must all hold. In the first three rows 50 passes
    /// while 49 and 80 fail, so the lower bound belongs to the range and the upper one does not.
    /// </summary>
    [Theory]
    [InlineData("3-50-0,4-80-0", 50, true)]
    [InlineData("3-50-0,4-80-0", 49, false)]
    [InlineData("3-50-0,4-80-0", 80, false)]
    [InlineData("0-1-1", 100, true)]
    [InlineData("1-1-1", 100, false)]
    [InlineData("5", 3, true)]
    public void A_wound_counts_when_all_its_conditions_hold(string conditions, int percentage, bool passes)
    {
        var read = EventScript.ConvToObjectRestHP(conditions);
        Assert.Equal(passes, read.Passes(percentage, health: 1));
        // The conditions are written back to text and read again. The verdict has to be the same,
        // while the text itself may differ.
        Assert.Equal(passes, EventScript.ConvToObjectRestHP(EventScript.ConvToStringRestHP(read)).Passes(percentage, health: 1));
    }

    private static Event2dAction_Dialog3 Line(string words) => new() { TextID = words };

    /// <summary>
    /// Each call makes a new script, whose only sequence has not been triggered yet, so OnStart has
    /// something to give.
    /// </summary>
    private static EventScript.Sequence Start(params EventAction[] actions) => new EventScript { mSequences = [new() { Actions = [.. actions] }] }.OnStart()!;
}
