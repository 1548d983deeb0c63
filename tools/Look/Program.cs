/*
 * Runs the drawing tool, sends log lines other than Info to the error stream, and returns 2 for a
 * malformed request, otherwise what Draw returns.
 */
using Quorzel.Look;

if (args is ["--help"])
{
    Console.WriteLine(LookRequest.Help);
    return 0;
}

try
{
    var request = LookRequest.Parse(args);
    Log.Written += line =>
    {
        if (line.Level != LogLevel.Info)
            Console.Error.WriteLine(line.Exception is null ? line.Text : $"{line.Text}\n{line.Exception}");
    };
    return Draughtsman.Draw(request);
}
catch (FormatException mistake)
{
    Console.Error.WriteLine($"{mistake.Message}\n{LookRequest.Help}");
    return 2;
}
