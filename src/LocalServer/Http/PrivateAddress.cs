using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;
using Quorzel.LocalServer.Storage;

namespace Quorzel.LocalServer.Http;

/// <summary>
/// Where a server listens that serves one program only. Any other program, and any web page, can reach its port; the first
/// part of the path is known to nobody else. Both stay the same, since clients keep pictures by their addresses.
/// </summary>
sealed class PrivateAddress
{
    const string FileName = "address.json";

    public int Port { get; set; }

    public string Secret { get; set; } = RandomNumberGenerator.GetHexString(32, lowercase: true);

    public static PrivateAddress Open(string? folder) =>
        folder is null ? new() : JsonFile.Read<PrivateAddress>(Path.Combine(folder, FileName));

    /// <summary>Where that is not possible, the next start has another one.</summary>
    public void Save(string? folder)
    {
        if (folder is null)
            return;
        try
        {
            JsonFile.Write(Path.Combine(folder, FileName), this);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Turns everybody else away, before anything of a request is read.</summary>
    public Task Guard(HttpContext context, RequestDelegate next)
    {
        var (path, known) = (Encoding.UTF8.GetBytes(context.Request.Path.Value ?? ""), Encoding.UTF8.GetBytes($"/{Secret}/"));
        if (path.Length < known.Length || !CryptographicOperations.FixedTimeEquals(path.AsSpan(0, known.Length), known))
        {
            context.Abort();
            return Task.CompletedTask;
        }
        context.Request.PathBase = "/" + Secret;
        context.Request.Path = context.Request.Path.Value![(known.Length - 1)..];
        return next(context);
    }
}
