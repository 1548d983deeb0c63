using Quorzel.Bench;

Console.WriteLine(TweenBench.Run());
Console.WriteLine(DispatchBench.Run());
