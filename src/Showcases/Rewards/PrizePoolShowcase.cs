using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Interface;
using Modules.General;
using Modules.UiKit;

namespace Showcases;

/// <summary>
/// The kit's currency and its older prize pool, without the game: gems buy the prize on offer, or the player asks for another.
/// With "--save", the balance, the shelf and the offer outlast a restart.
/// </summary>
public sealed class PrizePoolShowcase : Showcase
{
    public override void Build()
    {
        KitServices.Start();
        Services.CreateServiceSingleton<ICurrencyManager, CurrencyManager>(Assets.Load<CurrencyManager>("Showcases/KitCurrencies")!);
#pragma warning disable CS0618 // The obsolete pool is what this showcase is about.
        Assets.Load<PrizePoolManager>("Showcases/PrizePool")!.InitializeService(Services.Container, null, null);
#pragma warning restore CS0618
        new PrizeStall(Canvas.Make("Prize Pool").Transform).Refresh(skipOffer: false);
    }

    sealed class PrizeStall
    {
        const string Meta = "stall";
        const int Price = 5, StartGems = 20, FreeGems = 10;

        static readonly string[] lists = ["Gear", "Finds"];

        readonly IPrizePool<string, SimplePrizeInfo> pool = Services.GetRequiredService<IPrizePool<string, SimplePrizeInfo>>();
        readonly Modules.UiKit.Currency gems = Services.GetRequiredService<ICurrencyManager>()["gems"]!;
        readonly Dictionary<IPrizeInfo, Image> shelf = [];
        readonly Image offerIcon;
        readonly Button buy, skip, restart;
        SimplePrizeInfo? offer;

        public PrizeStall(Transform screen)
        {
            const float MedalY = -480, MedalSize = 340, IconSize = 220, RaysSize = 760, SkipWidth = 300, SkipHeight = 66;
            if (!Preferences.HasKey(gems.DataStateKey)) gems.Value = StartGems;
            var stage = Booth.CreateStage(screen, Fairground.Gift);
            Booth.Title(stage, "CURIOS");
            Kit.Rays(stage, RaysSize).Put(0, MedalY);
            var medal = Booth.Painted(stage, "Medal", Fairground.Medallion, MedalSize, MedalSize).Put(0, MedalY);
            offerIcon = Kit.Icon(medal, "star", IconSize);
            offerIcon.AddComponent<Pulse>();
            AddShelf(stage);
            AddBalance(screen);

            buy = Booth.MainButton(stage, $"BUY {{gem}} {Price}");
            buy.Clicked += Buy;
            skip = Kit.Button(stage, "Show another", Tone.Night, SkipWidth, SkipHeight);
            skip.Put(0, Booth.SkipY);
            skip.Clicked += () => Refresh(skipOffer: true);
            restart = Booth.MainButton(stage, "AGAIN");
            restart.Clicked += () =>
            {
                pool.MarkAllAsNotReceived();
                Refresh(skipOffer: false);
            };
        }

        /// <summary>Draws the offer, which stays the same until it is bought or skipped, and shows the pool's state.</summary>
        public void Refresh(bool skipOffer)
        {
            const float NotOwnedAlpha = .25f;
            offer = pool.GetNextPrize(Meta, lists, markAsReceived: false, skipReserved: skipOffer);
            offerIcon.Icon = offer?.Id ?? "star";
            buy.Interactable = (int)gems >= Price;
            buy.SceneObject.SetActive(offer != null);
            skip.SceneObject.SetActive(offer != null);
            restart.SceneObject.SetActive(offer == null);
            foreach (var (prize, icon) in shelf) icon.Alpha = pool.IsReceived(prize) ? 1 : NotOwnedAlpha;
        }

        void Buy()
        {
            if (offer == null || (int)gems < Price) return;
            pool.MarkAsReceived(offer);
            gems.Value -= Price;
            Services.SoundManager?.Play("Buy");
        }

        void AddShelf(Transform stage)
        {
            const float Y = -860, Width = 660, Height = 150, Step = 102, IconSize = 88;
            var board = Booth.Painted(stage, "Shelf", Surfaces.Sheet, Width, Height).Put(0, Y);
            var prizes = pool.PoolsList.SelectMany(list => pool.Rewards[list]).ToList();
            foreach (var (index, prize) in prizes.Index())
            {
                shelf[prize] = Kit.Icon(board, prize.Id, IconSize);
                shelf[prize].Rect.At(Anchors.Center, (index - (prizes.Count - 1) / 2f) * Step, 0);
            }
        }

        void AddBalance(Transform screen)
        {
            const float MoreX = -110, MoreWidth = 180, MoreHeight = 66;
            var counter = Widgets.Money(screen, "gem");
            ((RectTransform)counter.Transform).At(Anchors.TopLeft, TopBar.CounterX, TopBar.Y);
            counter.Initialize(gems.Value);
            var more = Kit.Button(screen, $"+{FreeGems} {{gem}}", Tone.Water, MoreWidth, MoreHeight);
            more.Rect.At(Anchors.TopRight, MoreX, TopBar.Y);
            more.Clicked += () => gems.Value += FreeGems;
            gems.OnChange += (_, _) =>
            {
                counter.SetValueWithBounce(gems.Value);
                Refresh(skipOffer: false);
            };
        }
    }
}
