System.Console.WriteLine("play");
