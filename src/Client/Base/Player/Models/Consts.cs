namespace Quorzel.Models;

/// <summary>The application constants as they travel and as they are cached.</summary>
public class Consts
{
    public AppConsts? app_consts;
    public string? app_consts_md5;

    public Consts Clone() => new() { app_consts = app_consts?.Clone(), app_consts_md5 = app_consts_md5 };
}
