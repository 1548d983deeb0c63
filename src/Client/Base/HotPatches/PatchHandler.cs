using System.Buffers;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Corrections of the client's own code, which the server names in the player's settings.</summary>
public static class PatchHandler
{
    const int None = -1;

    static readonly SearchValues<char> plain = SearchValues.Create("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789._-");
    static readonly PerRun<IPatchRuntime> patches = new(() => new MethodPatches());

    internal static IPatchRuntime Runtime
    {
        get => patches.Value;
        set => patches.Value = value;
    }

    static DataFolder Folder => GameHost.Current.Platform.Data;

    /// <summary>Returns before downloads have ended. No failure disturbs the start.</summary>
    public static void CheckForPatches()
    {
        if (SignedIn.Settings is not { } settings)
            return;
        foreach (var patch in settings.engine_patch_files ?? [])
            InitiatePatch(patch, patch.assembly_name + "_patch_version", patch.assembly_name + ".patch");
        InitiatePatch(settings.engine_persistent_patch_file, "pers_patch_version", "pers.xp");
    }

    public static void InitiatePatch(PatchFileModel? patchInfo, string storageKeyName, string patchName)
    {
        if (patchInfo is null || string.IsNullOrEmpty(patchInfo.file))
        {
            StorageHelper.ES3_Save(storageKeyName, None);
            return;
        }
        if (patchName.AsSpan().IndexOfAnyExcept(plain) >= 0 || patchName[0] == '.')
        {
            Report($"patch version {patchInfo.id} has a name that is none");
            return;
        }
        if (StorageHelper.ES3_Load(storageKeyName, None) == patchInfo.id)
            LoadStored(patchInfo, storageKeyName, patchName);
        else if (string.IsNullOrEmpty(patchInfo.data))
            Download(patchInfo, storageKeyName, patchName);
        else
            Decode(patchInfo, storageKeyName, patchName);
        // What must not last may be left from when it could.
        if (patchInfo.cachingDisabled)
            Guard.Run(() => Forget(storageKeyName, patchName));
    }

    /// <summary>Runs a stored patch.</summary>
    public static bool LoadPatch(string patchName, out Exception? exception)
    {
        try
        {
            Runtime.Apply(PatchSignature.Open(Folder.Read(FileOf(patchName)) ?? throw new FileNotFoundException("file doesn't exist")));
            exception = null;
            return true;
        }
        catch (Exception failure)
        {
            exception = failure;
            return false;
        }
    }

    static void LoadStored(PatchFileModel patch, string key, string name)
    {
        if (LoadPatch(name, out var failure))
            return;
        StorageHelper.ES3_Delete(key);
        Report($"patch version {patch.id}, app version {patch.version} PatchManager exception: {failure!.Message}");
    }

    static void Decode(PatchFileModel patch, string key, string name)
    {
        byte[] file;
        try
        {
            file = Convert.FromBase64String(patch.data!);
        }
        catch (FormatException failure)
        {
            Report($"failed to save patch, exception occured: {failure}");
            return;
        }
        Take(file, patch, key, name, "");
    }

    static void Download(PatchFileModel patch, string key, string name)
    {
        if (!Uri.TryCreate(patch.file, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Report($"failed to download patch, version {patch.id}, its address is none");
            return;
        }
        Download(new WebRequest("GET", address), patch, key, name).Forget();
    }

    static async Task Download(WebRequest request, PatchFileModel patch, string key, string name)
    {
        var answer = await GameHost.Current.Platform.Web.Send(request);
        if (answer.Failure != WebFailure.None)
            Report($"failed to download patch, version {patch.id}, response is null, request state: {answer.Failure}");
        else if (!answer.IsSuccess)
            Report($"failed to download patch, version {patch.id}, {(System.Net.HttpStatusCode)answer.Status}");
        else
            Take(answer.Body, patch, key, name, ",");
    }

    /// <summary>Only what was found good takes the place of the file before.</summary>
    static void Take(byte[] file, PatchFileModel patch, string key, string name, string comma)
    {
        try
        {
            var assembly = PatchSignature.Open(file);
            if (!patch.cachingDisabled)
                Folder.Write(FileOf(name), file);
            Runtime.Apply(assembly);
            if (!patch.cachingDisabled)
                StorageHelper.ES3_Save(key, patch.id);
        }
        catch (Exception failure)
        {
            Report($"patch version {patch.id}, app version {patch.version}{comma} PatchManager exception: {failure.Message}");
        }
    }

    static void Forget(string key, string name)
    {
        StorageHelper.ES3_Delete(key);
        Folder.Delete(FileOf(name));
    }

    static string FileOf(string patchName) => patchName + ".bytes";

    static void Report(string text) => Analytics.LogException(new InvalidOperationException("[Patch] Error Load: " + text));
}
