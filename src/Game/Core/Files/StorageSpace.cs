namespace Fivelane.Game;

/// <summary>How much room is left for downloads.</summary>
public static class StorageSpace
{
    /// <summary>Free bytes; 0 when the system tells of less than one.</summary>
    public static float GetLaveMem()
    {
        float free = Math.Max(Free(), 0);
        Log.Message($"GetLaveMem()----------->long:{free}");
        return free;
    }

    /// <summary>Whether so many megabytes are free.</summary>
    /// <param name="lacking">how many are missing; untouched when there is room</param>
    public static bool IsCanMem(int megabytes, ref long lacking)
    {
        float free = MathF.Floor(Math.Max(Free(), 0) * (1f / (1 << 20)));
        bool isEnough = free >= megabytes;
        if (!isEnough) lacking = (long)(megabytes - free);
        Log.Message($"IsCanMem({megabytes},{lacking})----------->long:{free} ,_canMem :{isEnough} ,freedMem :{lacking}");
        return isEnough;
    }

    /// <summary>False when the system forbids the game to write its files; a full disk is another matter.</summary>
    public static bool IsWritable()
    {
        try
        {
            Directory.CreateDirectory(App.DataFolder);
            File.Create(Path.Combine(App.DataFolder, "probe"), 1, FileOptions.DeleteOnClose).Dispose();
            return true;
        }
        catch (UnauthorizedAccessException) { return false; }
        catch (IOException e) { return FileUtil.IsDiskFull(e); }
    }

    static float Free() => NativeUtils.Device.FreeBytes(App.StorageRoot);
}
