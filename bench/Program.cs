using Bench;

// Name some of them to run only those.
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
    if (args.Length == 0 || args.Contains(name)) run();
