using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Quorzel.LocalServer.Control;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Log;
using Quorzel.LocalServer.Storage;

namespace Quorzel.LocalServer;

/// <summary>A running stand-in server. Dispose it to stop it.</summary>
public sealed class LocalServerHost : IAsyncDisposable
{
    readonly WebApplication application;
    readonly FrontDoor door;
    FolderLock? folder;

    LocalServerHost(WebApplication application, FrontDoor door, string path)
    {
        this.application = application;
        this.door = door;
        Address = new Uri(
            new Uri(application.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First()),
            path
        );
    }

    public Uri Address { get; }

    /// <summary>Where clients may send their telemetry.</summary>
    public Uri TelemetryAddress => new UriBuilder(new Uri(Address, FrontDoor.TelemetryPath)) { Scheme = "ws" }.Uri;

    internal TimeProvider Time => door.Time;

    public ServerControl Control => door.Control;

    public TrafficLog Log => door.Log;

    /// <summary>The public key to the patches of this server, in Base64.</summary>
    public string PatchKey => door.PatchKey;

    /// <exception cref="FolderTakenException">Thrown at once, not by the task.</exception>
    public static Task<LocalServerHost> StartAsync(LocalServerOptions? options = null, CancellationToken cancel = default)
    {
        options ??= new();
        var folder = new FolderLock(options.DataFolder);
        return Task.Run(() => Open(options, folder, cancel), CancellationToken.None);
    }

    static async Task<LocalServerHost> Open(LocalServerOptions options, FolderLock folder, CancellationToken cancel)
    {
        try
        {
            var host = await Open(options, cancel);
            host.folder = folder;
            return host;
        }
        catch
        {
            folder.Dispose();
            throw;
        }
    }

    static async Task<LocalServerHost> Open(LocalServerOptions options, CancellationToken cancel)
    {
        if (!options.IsPrivate)
            return await Start(options, guard: null, cancel);

        var address = PrivateAddress.Open(options.DataFolder);
        LocalServerHost host;
        try
        {
            host = await Start(options with { Port = address.Port }, address, cancel);
        }
        catch (IOException) when (address.Port != 0)
        {
            // Somebody else has taken the port.
            host = await Start(options with { Port = 0 }, address, cancel);
        }
        if (address.Port == host.Address.Port)
            return host;
        address.Port = host.Address.Port;
        address.Save(options.DataFolder);
        return host;
    }

    static async Task<LocalServerHost> Start(LocalServerOptions options, PrivateAddress? guard, CancellationToken cancel)
    {
        var door = new FrontDoor(options);
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.AddServerHeader = false;
                kestrel.Listen(options.ListenOn, options.Port);
            });
        builder.Services.AddSingleton<IHostLifetime, EndedByProgram>();
        var application = builder.Build();
        if (guard is not null)
            application.Use(guard.Guard);
        door.AddTo(application);
        try
        {
            await application.StartAsync(cancel);
        }
        catch
        {
            await application.DisposeAsync();
            throw;
        }
        return new LocalServerHost(application, door, guard is null ? "" : guard.Secret + "/");
    }

    public async ValueTask DisposeAsync()
    {
        // What still waits for an answer would hold up the end.
        await door.Close();
        await application.StopAsync();
        await application.DisposeAsync();
        door.Lock();
        folder?.Dispose();
    }

    /// <summary>The usual one takes the signals that are meant for the program around it.</summary>
    sealed class EndedByProgram : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
