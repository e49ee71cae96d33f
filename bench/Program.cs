Bench.CanvasBench.Run();
Bench.WorldBench.Run();
