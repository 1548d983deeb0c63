using Quorzel.Bench;

Console.WriteLine(TweenBench.Run());
