using Bench;

// Name some of them to run only those, and the folder of a published game to measure that.
StartBench.Published = Array.Find(args, Directory.Exists);
(string Name, Action Run)[] all =
[
    ("objects", ObjectBench.Run),
    ("battle", BattleBench.Run),
    ("canvas", CanvasBench.Run),
    ("list", ListBench.Run),
    ("master", MasterBench.Run),
    ("flow", FlowBench.Run),
    ("records", RecordBench.Run),
    ("server", ServerBench.Run),
    ("rooms", RoomBench.Run),
    ("guilds", GuildBench.Run),
    ("start", StartBench.Run),
    ("world", WorldBench.Run),
];
foreach (var (name, run) in all)
    if (Array.TrueForAll(args, Directory.Exists) || args.Contains(name)) run();
