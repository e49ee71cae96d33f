Console.WriteLine("Tessaril");
