Bench.CanvasBench.Run();
