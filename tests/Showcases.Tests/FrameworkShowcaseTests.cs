using Engine;
using Engine.Sound;
using Modules.General.InitializationQueue.Sample;

namespace Showcases.Tests;

public sealed class FrameworkShowcaseTests : WorldTest
{
    [Fact]
    public void TheHostsModelOutlastsTheProgram()
    {
        for (int start = 1; start <= 2; start++)
        {
            using var world = new World();
            Preferences.SaveFolder = TempFolder;
            new HostShowcase().Build();
            world.Run(1);
            Assert.Equal(start, HostShowcase.HostVisits.Instance.Starts);
        }
    }

    [Fact]
    public void TheQueuesSampleRegistersItsServices()
    {
        new QueueSampleShowcase().Build();
        Assert.StartsWith(nameof(ServiceC), Modules.General.Services.GetRequiredService<IServiceC>().ObjectName);
        Assert.IsType<ServiceA>(Modules.General.Services.GetService<IServiceA>());
    }

    [Fact]
    public void ThePlaylistIsHeardAndGoesOnToItsNextFile()
    {
        Mixer.Current.HasOutput = true;
        new SoundCategoriesShowcase().Build();
        float[] frame = new float[2 * Mixer.Rate / 60];
        foreach (string track in (string[])["lobby", "level", "lobby"])
        {
            PlayUntil(() =>
            {
                Mixer.Current.Read(frame);
                return SoundsManager.GetPlayingAudioObjects(null) is [var only] && only.SubItem!.Name == track && frame.Max() > .02f;
            });
        }
    }
}
