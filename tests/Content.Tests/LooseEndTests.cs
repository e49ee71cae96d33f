/*
 * Tests the search for loose ends on a tiny game: the constructor builds its one screen, and the
 * Kitchen namespaces below are its code and its server. Most tests take one thing away and look
 * for the sentence that this should bring up. Found gives only the ends of the features Kitchen
 * and Server, All gives every end, and both search anew on each call. The last test leaves the
 * search aside and checks how KnownEnds stores its results in files.
 */
using Content.Checks;
using Content.Checks.LooseEnds;
using Kitchen;
using VIDA;

namespace Content.Tests
{
    /// <summary>A kitchen in which everything has two ends, until one is taken away.</summary>
    public sealed class LooseEndTests
    {
        /// <summary>
        /// Shared by all tests, as they change only the content and not the code. This assembly is
        /// among the three because it holds the kitchen.
        /// </summary>
        private static readonly Lazy<CompiledCode> Code = new(static () => new(
            [typeof(GameObject).Assembly.Location, typeof(FlowNode).Assembly.Location, typeof(LooseEndTests).Assembly.Location]));

        private readonly GameObject screen = new("Kitchen", typeof(RectTransform));
        private readonly BakedContent content = new(new Report());
        private readonly Bell bell;
        private readonly FlowNode_LocalEvent waiting;

        public LooseEndTests()
        {
            bell = screen.Add<Bell>();
            waiting = screen.Add<FlowNode_LocalEvent>();
            waiting.EventName = "KITCHEN_OPENS";
            var (timepiece, variant) = (screen.Add<Timepiece>(), screen.Add<EggTimer>()); // which needn't use all that it inherits
            // The event fires input 10 of all three nodes. The timepiece then fires the bell, and
            // the bell's only link leads from its output 1 back to its own input 11.
            waiting.OutputLinks = [.. new FlowNode[] { bell, timepiece, variant }.Select(static node => new FlowNode.Link { SrcPinID = 1, Dest = node, DestPinID = 10 })];
            timepiece.OutputLinks = [new() { SrcPinID = 1, Dest = bell, DestPinID = 10 }];
            bell.OutputLinks = [new() { SrcPinID = 1, Dest = bell, DestPinID = 11 }];
            screen.Add<GameParameter>().ParameterType = ParameterTypes.GLOBAL_PLAYER_GOLD;
            // The only thing that calls Swing, and it does so by name.
            screen.Add<Animator>().Graph = new MotionGraph().State("ringing", new MotionClip().Call(nameof(Bell.Swing), 0));
            content.Trees.Add(("UI/Kitchen", screen));
            content.Files.Add("UI/Kitchen.tree");
        }

        /// <summary>
        /// Each sentence belongs to something below that has just one end. Dish shows the kinds:
        /// meat is filled and read and so isn't listed, salt is only filled, and pepper is only
        /// read.
        /// </summary>
        [Fact]
        public void Only_what_the_code_itself_leaves_open_is_found_in_a_whole_kitchen() => Assert.Equal(
            [
                "no screen has Ladle",
                "nothing asks for kitchen/close",
                "nothing calls Oven.Cool",
                "nothing hears the event KITCHEN_BURNS",
                "nothing makes UI/Cellar",
                "nothing reads Dish.items",
                "nothing reads Dish.salt",
                "nothing sends ReqForgotten",
                "the server doesn't answer kitchen/clean",
                "the server never fills Dish.pepper",
                "the server never fills ReqKitchen.Meal.bread",
            ],
            Found());

        [Fact]
        public void A_link_that_is_taken_away_leaves_an_output_and_an_input_open()
        {
            // That one link held both ends, so two sentences come up.
            bell.OutputLinks = [];
            Assert.Contains("nothing follows output Bell 1 (Rung)", Found());
            Assert.Contains("nothing fires input Bell 11 (Stop)", Found());
        }

        [Fact]
        public void A_node_that_no_link_reaches_is_found_though_others_of_its_kind_work()
        {
            // A second bell without links. The kind is still in use, so the sentence has to name
            // the place.
            screen.Add<Bell>();
            Assert.Contains("nothing leads to Bell in UI/Kitchen (Kitchen)", Found());
        }

        [Fact]
        public void A_node_that_is_taken_from_the_screen_is_missed()
        {
            Objects.DestroyNow(bell);
            Assert.Contains("no screen has Bell", Found());
        }

        [Fact]
        public void What_stands_only_in_the_gallery_is_told_apart()
        {
            // The same screen under a path of the gallery, which doesn't count as part of the
            // game.
            content.Trees[0] = ("Gallery/Kitchen", screen);
            Assert.Contains("only the gallery has Bell", Found());
        }

        [Fact]
        public void What_only_a_motion_calls_is_missed_when_the_motion_goes()
        {
            screen.Get<Animator>()!.Graph = null;
            Assert.Contains("nothing calls Bell.Swing", Found());
        }

        [Fact]
        public void An_event_that_nobody_raises_is_found()
        {
            // Opens two ends at once: nobody raises the new name, and nobody hears the old one,
            // which Bell still raises.
            waiting.EventName = "KITCHEN_SHUTS";
            Assert.Contains("nothing raises the event KITCHEN_SHUTS, for which UI/Kitchen waits", All());
            Assert.Contains("nothing hears the event KITCHEN_OPENS", Found());
        }

        [Fact]
        public void Values_need_a_widget_and_code()
        {
            Assert.DoesNotContain("no screen shows the value GLOBAL_PLAYER_GOLD", All());
            // The same widget leaves gold without a display and shows a value that no code fills.
            screen.Get<GameParameter>()!.ParameterType = ParameterTypes.RUNE_ST; // only marks where a group begins
            Assert.Contains("no screen shows the value GLOBAL_PLAYER_GOLD", All());
            Assert.Contains("nothing fills the value RUNE_ST", All());
        }

        [Fact]
        public void A_path_is_missed_when_its_file_goes()
        {
            // The tree itself stays, so this shows that paths are looked up in the list of files.
            content.Files.Clear();
            Assert.Contains("nothing makes UI/Kitchen", Found());
        }

        [Fact]
        public void The_lists_keep_remarks_and_tell_what_is_new_and_what_was_mended()
        {
            string folder = Directory.CreateTempSubdirectory().FullName, holes = Path.Combine(folder, "Holes"), words = Path.Combine(folder, "Words");
            var (oven, bell, ladle) = (new LooseEnd("Kitchen", "nothing calls Oven"), new LooseEnd("Kitchen", "no screen has Bell"), new LooseEnd("Cellar", "no screen has Ladle"));
            var cellar = new LooseEnd("Kitchen", "nothing makes UI/Cellar");
            // What nothing makes goes to the first folder and the rest to the second, with one
            // file for each feature. Lines come out sorted, whatever order they were given in, and
            // new ones get the remark "why?".
            new KnownEnds(holes, words).Write([oven, bell, cellar]);
            Assert.Equal("nothing makes UI/Cellar // why?\n", File.ReadAllText(Path.Combine(holes, "Kitchen.txt")));
            string file = Path.Combine(words, "Kitchen.txt");
            Assert.Equal("no screen has Bell // why?\nnothing calls Oven // why?\n", File.ReadAllText(file));
            Assert.Equal(3, new KnownEnds(holes, words).Unexplained.Count());

            // One end gets a reason and the other loses its remark. Only "why?" counts as
            // unexplained, so of the three just the cellar is left.
            File.WriteAllText(file, "nothing calls Oven // Stove does its work\nno screen has Bell\n");
            var known = new KnownEnds(holes, words);
            Assert.Equal([cellar], known.Unexplained);
            // Missing are ends that were found but aren't in the lists; outdated are those in the
            // lists that weren't found again.
            Assert.Equal([ladle], known.Missing([oven, ladle, cellar]));
            Assert.Equal([bell], known.Outdated([oven, ladle, cellar]));
            // Writing drops the bell, which is gone, and keeps the reason that was given for the
            // oven.
            known.Write([oven, ladle]);
            Assert.Equal("nothing calls Oven // Stove does its work\n", File.ReadAllText(file));

            // The remark goes with the text and not with the feature, so it moves along into the
            // other file.
            known.Write([oven with { Feature = "Cellar" }]);
            Assert.Equal("nothing calls Oven // Stove does its work\n", File.ReadAllText(Path.Combine(words, "Cellar.txt")));
            Directory.Delete(folder, recursive: true);
        }

        /// <summary>
        /// Sorted by ordinal, so that the whole list can be compared on any machine.
        /// </summary>
        private string[] Found() => [.. Search().Where(static end => end.Feature is "Kitchen" or "Server").Select(static end => end.Text).Order(StringComparer.Ordinal)];

        private string[] All() => [.. Search().Select(static end => end.Text)];

        private LooseEnd[] Search() => LooseEndSearch.In(new GameParts(content, Code.Value));
    }
}

// What follows passes for a part of the game and of its server. Constructors are written out: only code knows its file by these lines.
#line 1 "/src/Game/Kitchen/Kitchen.cs"
namespace Kitchen
{
    /// <summary>
    /// Input 10 is fired by the event and the timepiece, input 11 only by the bell itself.
    /// </summary>
    [Pin(10, "Ring", PinTypes.Input)]
    [Pin(11, "Stop", PinTypes.Input)]
    [Pin(1, "Rung", PinTypes.Output)]
    public sealed class Bell : FlowNode
    {
        public void Swing()
        {
        }

        /// <summary>
        /// Holds the code's end of most things here. Oven.Heat, KITCHEN_OPENS, UI/Kitchen and
        /// kitchen/open have their other end elsewhere; KITCHEN_BURNS, UI/Cellar and kitchen/clean
        /// have none.
        /// </summary>
        public override void OnActivate(int pinID)
        {
            Oven.Heat();
            FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, "KITCHEN_OPENS");
            FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, "KITCHEN_BURNS");
            Resources.Load<GameObject>("UI/Kitchen");
            Resources.Load<GameObject>("UI/Cellar");
            _ = new ReqKitchen("kitchen/open");
            _ = new ReqClean();
        }
    }

    [Pin(10, "Wind", PinTypes.Input)]
    [Pin(1, "Rung", PinTypes.Output)]
    public class Timepiece : FlowNode
    {
        public override void OnActivate(int pinID)
        {
        }
    }

    public sealed class EggTimer : Timepiece;

    /// <summary>
    /// Stands on no screen, and is reported for that.
    /// </summary>
    public sealed class Ladle : Component
    {
        public Ladle()
        {
        }
    }

    public static class Oven
    {
        /// <summary>
        /// These reads are what makes meat, pepper and bread count as used.
        /// </summary>
        public static int Heat() => new Dish().meat + new Dish().pepper + new ReqKitchen.Meal().bread;

        /// <summary>
        /// Calls only itself, which must not count as being called.
        /// </summary>
        public static void Cool() => Cool();
    }

    public sealed class Dish
    {
        public int meat, salt, pepper;
        public Json_Item[]? items;

        public Dish()
        {
        }
    }

    public sealed class ReqKitchen : WebAPI
    {
        /// <summary>
        /// The path is an argument, so it stands only where a request is made and not in this
        /// class.
        /// </summary>
        public ReqKitchen(string path) => name = path;

        public sealed class Meal
        {
            public int bread;
            public Json_Item[]? items;
        }
    }

    public sealed class FlowNode_Eat : RequestNode<ReqKitchen.Meal>
    {
        protected override WebAPI Ask() => new ReqKitchen("kitchen/open");
    }

    public sealed class ReqClean : WebAPI
    {
        public ReqClean() => name = "kitchen/clean";
    }

    /// <summary>
    /// Its path has an answer, so the one thing wrong with it is that no code creates it.
    /// </summary>
    public sealed class ReqForgotten : WebAPI
    {
        public ReqForgotten() => name = "kitchen/open";
    }
}

#line 1 "/src/Server/Kitchen.cs"
namespace Kitchen.Serving
{
    [AttributeUsage(AttributeTargets.Method)]
    internal sealed class AnswersAttribute(string path) : Attribute
    {
        public string Path { get; } = path;
    }

    internal static class Cook
    {
        /// <summary>
        /// Fills everything but pepper.
        /// </summary>
        [Answers("kitchen/open")]
        internal static Dish Open() => new() { meat = 1, salt = 1, items = [] };

        /// <summary>
        /// Answers no path, and fills items but not bread.
        /// </summary>
        internal static ReqKitchen.Meal Serve() => new() { items = [] };

        /// <summary>
        /// An answer to a path that no request names.
        /// </summary>
        [Answers("kitchen/close")]
        internal static void Close()
        {
        }
    }
}
