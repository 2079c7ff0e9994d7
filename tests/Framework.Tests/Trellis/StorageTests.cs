/*
 * Runs the data sources of Modules.Trellis against files, player prefs and an in-memory store, and
 * checks what can be read back after pauses, damage and failed saves. The tests of damage and
 * recovery go through the static Load and Save helpers, which open a new source on FilePath per
 * call, so what they see comes from storage and not from an earlier model. Save loads before it
 * writes, so recovery from a damaged file is part of it. DyingStorage and the small serializers
 * supply the failures and the narrow interfaces.
 */
using Engine.Hosting;
using Modules.Trellis;
using Modules.Trellis.Serialization;

namespace Framework.Tests.Trellis;

public sealed class StorageTests : WorldTest
{
    static string FilePath => Path.Combine(DataFolders.Persistent, "Models", "Profile.dat");

    /// <summary>
    /// Setting Visibility.IsVisible to false is what writes the file, since creating Instance alone
    /// leaves none. Closing with save: false then drops the live object, so the next Instance must
    /// come from the file with 7 coins, and after the increment and Close the one after that reads
    /// 8.
    /// </summary>
    [Fact]
    public void ASingletonIsSavedAtAPauseInTheRoamingFolder()
    {
        _ = AppHost.CreateDefault().Build().RunAsync();
        var profile = Profile.Instance;
        profile.Coins = 7;
        Assert.False(profile.DataSource!.IsExists);
        Visibility.IsVisible = false;
        Assert.True(File.Exists(Path.Combine(DataFolders.Persistent, "Roaming", "Profile.dat")));

        AppHost.Instance!.StorageService.DataSources.CloseAll(save: false);
        Assert.NotSame(profile, Profile.Instance);
        Profile.Instance.Coins++;
        Profile.Instance.Close();
        Assert.Equal(8, Profile.Instance.Coins);
    }

    [Fact]
    public void AFileThatIsCutOffOrZeroedFallsBackToTheBackupWhichTheNextSaveKeeps()
    {
        // Two saves are needed to have a backup: the file now holds 2 and its backup 1, so a
        // result of 1 below proves that the backup was read.
        Save(1);
        Save(2);
        byte[] whole = File.ReadAllBytes(FilePath);
        // Tries each shorter length, from the empty file to one byte less than the whole, and then
        // a file of full length filled with zeros.
        foreach (byte[] damaged in Enumerable.Range(0, whole.Length).Select(length => whole[..length]).Append(new byte[whole.Length]))
        {
            File.WriteAllBytes(FilePath, damaged);
            Assert.Equal(1, Load().DataModel!.Coins);
        }
        Assert.StartsWith("Failed to deserialize object from file", TakeErrors()[0]);

        // This save starts from the zeroed file, so it must leave the backup of 1 alone. Moving
        // the damaged file over it would lose the last readable copy besides the new one.
        Save(3);
        TakeErrors();
        Assert.Equal((3, 1), (Load().Peek()!.Coins, Load().Peek(DataSourceFileKind.Backup)!.Coins));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhereverTheProcessDiesInASaveTheLastGoodOneCanBeRead(bool isActualDamaged)
    {
        // Each round allows one more change to the file system before the failure, until the save
        // gets through. Rounds share the file, so the saves that open a round also start from what
        // the previous death left behind.
        for (int steps = 0; ; steps++)
        {
            // The last good value must be 2 in both cases. With a sound file the backup holds 1,
            // so reading it by mistake fails the test; with a damaged file the backup has to hold
            // the 2 itself.
            Save(isActualDamaged ? 2 : 1);
            Save(2);
            if (isActualDamaged) File.WriteAllText(FilePath, "damaged");
            bool isSaved = Save(3, new DyingStorage(steps));
            Assert.Equal(isSaved ? 3 : 2, Load().DataModel!.Coins);
            TakeErrors();
            if (isSaved) return;
        }
    }

    [Fact]
    public void AFailingSourceKeepsNoOtherFromBeingSaved()
    {
        var store = new InMemoryKeyValueStorage();
        var hub = new DataSourceHub();
        foreach (string key in (string[])["a", "b", "c"])
        {
            var source = new KeyValueDataSource<Profile>(key, key, store, new TextJsonSerializer());
            source.Load();
            // The -1 makes OnBeforeSave throw for b, which stands between the two sources that
            // must still be written.
            source.DataModel!.Coins = key == "b" ? -1 : 5;
            hub.Add(source);
        }
        Assert.Contains("method 'SaveAll'", Assert.Throws<AggregateException>(hub.SaveAll).Message);
        Assert.Equal(["a", "c"], store.Keys);
        Assert.Equal("""{"Coins":5}""", store["a"]);
    }

    [Theory]
    [InlineData(typeof(StreamsOnly))]
    [InlineData(typeof(TextsOnly))]
    public void EitherKindOfSerializerServesEitherKindOfStore(Type serializerType)
    {
        var serializer = (ISerializer)Activator.CreateInstance(serializerType)!;
        IDataSource<Profile>[] sources =
        [
            new KeyValueDataSource<Profile>("profile", new PlayerPrefsStorage(), serializer),
            new FileSystemDataSource<Profile>(FilePath, new CommonFileSystemStorage(), serializer),
        ];
        foreach (var source in sources)
        {
            // Deleting first keeps a value left by an earlier run from passing for the 9 written
            // here. No Save is called, so Close has to write it.
            source.Delete();
            source.Load();
            source.DataModel!.Coins = 9;
            source.Close();
            source.Load();
            Assert.Equal(9, source.DataModel!.Coins);
            source.Delete();
            Assert.False(source.IsExists);
        }
    }

    [Fact]
    public void SourcesFromTheConfigurationAreSavedAtAPauseAndDeletedTogether()
    {
        _ = AppHost.CreateDefault().ConfigureStorageService(config =>
            config.DataSources.Add(config.DataSourceFactory.CreateDefaultKeyValueDataSource<Profile>("profile"))).Build().RunAsync();
        var hub = AppHost.Instance!.StorageService.DataSources;
        var source = (KeyValueDataSource<Profile>)hub.GetDataSource<Profile>()!;
        source.Load();
        source.DataModel!.Coins = 4;
        // Peek reads the store and not the loaded model: it gives null while the 4 exists just in
        // memory, and 4 once the pause has saved it.
        Assert.Null(source.Peek());
        Visibility.IsVisible = false;
        Assert.Equal(4, source.Peek()!.Coins);
        hub.DeleteAll();
        // DeleteAll removes the stored data but leaves the source registered in the hub.
        Assert.False(Assert.Single(hub).IsExists);
    }

    [Theory]
    [InlineData(StorageScope.Roaming)]
    [InlineData(StorageScope.Local)]
    [InlineData(StorageScope.Cache)]
    public void AScopesFilesLieInItsFolder(StorageScope scope)
    {
        _ = AppHost.CreateDefault().Build().RunAsync();
        var source = (FileSystemDataSource<Profile>)new DataSourceFactory().CreateDefaultFileSystemDataSource<Profile>("p.dat", scope);
        // The backup's name puts _bak before the extension, so p.dat becomes p_bak.dat in the same
        // folder.
        Assert.Equal(Path.Combine(new StorageServiceGeneric().GetScopeLocation(scope), "p_bak.dat"),
            source.GetAbsolutePath(DataSourceFileKind.Backup));
    }

    [Fact]
    public void AnUnsupportedSerializerFailsTheSaveAndKeepsTheFile()
    {
        Save(1);
        var source = new FileSystemDataSource<Profile>(FilePath, new CommonFileSystemStorage(), new NoFormat());
        source.Load();
        Assert.False(source.Save());
        string[] errors = TakeErrors();
        Assert.NotEmpty(errors);
        Assert.All(errors, error => Assert.StartsWith("Unsupported serializer type: ", error));
        Assert.Equal(1, Load().DataModel!.Coins);
    }

    /// <summary>
    /// Implements neither the stream nor the string interface, so a source finds no way to use it.
    /// </summary>
    sealed class NoFormat : ISerializer;

    static FileSystemDataSource<Profile> Load(IFileSystemStorage? storage = null)
    {
        var source = new FileSystemDataSource<Profile>(FilePath, storage ?? new CommonFileSystemStorage(), new BinaryJsonSerializer());
        source.Load();
        return source;
    }

    /// <summary>
    /// Loads through the given storage and saves the model through the source it came from, so a
    /// DyingStorage sees the changes of this save. A failed write comes back as false, not as an
    /// exception.
    /// </summary>
    static bool Save(int coins, IFileSystemStorage? storage = null)
    {
        var profile = Load(storage).DataModel!;
        profile.Coins = coins;
        return profile.Save();
    }

    sealed class Profile : DataModelSingleton<Profile>
    {
        public int Coins;

        /// <summary>
        /// Vetoes a save by throwing, which gives the tests a model that fails on demand with a
        /// negative count.
        /// </summary>
        public override void OnBeforeSave() => ArgumentOutOfRangeException.ThrowIfNegative(Coins);
    }

    /// <summary>A file system that stops after a number of changes, like a killed process.</summary>
    sealed class DyingStorage(int steps) : CommonFileSystemStorage
    {
        public override Stream CreateFile(string path)
        {
            // Leaves a partly written file when the process dies during the write itself, so that
            // a reader meets broken content and not just a missing file.
            if (steps == 0) File.WriteAllText(path, "half");
            Step();
            return base.CreateFile(path);
        }

        public override void DeleteFile(string path)
        {
            Step();
            base.DeleteFile(path);
        }

        public override void MoveFile(string source, string destination)
        {
            Step();
            base.MoveFile(source, destination);
        }

        void Step()
        {
            // With steps at 2, two changes pass and the third throws. The count then stays below
            // zero, so later changes fail too, as they would in a dead process.
            if (steps-- <= 0) throw new IOException("Killed");
        }
    }

    /// <summary>
    /// Offers the stream form alone, so a store that keeps text needs a conversion; TextsOnly
    /// forces the opposite one.
    /// </summary>
    sealed class StreamsOnly : IStreamSerializer
    {
        public void Serialize(Stream stream, object? value) => new BinaryJsonSerializer().Serialize(stream, value);
        public object? Deserialize(Stream stream, Type type) => new BinaryJsonSerializer().Deserialize(stream, type);
    }

    sealed class TextsOnly : IStringSerializer
    {
        public string Serialize(object? value) => new TextJsonSerializer().Serialize(value);
        public object? Deserialize(string text, Type type) => new TextJsonSerializer().Deserialize(text, type);
    }
}
