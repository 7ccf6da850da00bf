# figures.py - people of the harbour, drawn with plain Cairo calls.
#
#   who = person(seed, trade='lamps', quality='S', ...)   choose a person (anything not given follows the seed)
#   draw(ctx, who, pose='stand')                          figure, 250 units high, feet at 0,0, looking to the right;
#                                                         draw(ctx, 42) or draw(ctx, 42, trade='cook') does both steps
#   icon(ctx, who, size)                                  the face in its quality frame, from 0,0
#   half(ctx, who, height)                                waist up, for cut-ins; 0,0 is the middle of the lower edge
#   part(ctx, who, name)                                  one part alone, in the figure's coordinates (for the atlas)
#   bake(who, name, scale)                                the same as a picture, with the place of its pivot
#
# All shapes are closed curves through a few points: (x,y) is smooth, (x,y,b) is a corner whose next side
# bulges by b. A Part first inks the outlines of all its shapes and then fills them, so it has ONE outer contour.
import cairo, math

class Rnd:
    """a small generator that C++ can repeat bit for bit; the key keeps one choice from moving the others"""
    def __init__(s,seed,key=''):
        h=2166136261
        for b in ('%d/%s'%(seed,key)).encode(): h=((h^b)*16777619)&0xffffffff
        h^=h>>15; h=h*2246822519&0xffffffff; s.x=(h^(h>>13)) or 1
    def random(s):
        x=s.x; x^=x<<13&0xffffffff; x^=x>>17; x^=x<<5&0xffffffff; s.x=x; return x/4294967296
    def uniform(s,a,b): return a+(b-a)*s.random()
    def gauss(s,m,d): return m+d*(sum(s.random() for _ in range(6))-3)*1.414
    def choice(s,q): return q[int(s.random()*len(q))]

# ------------------------------------------------------------------ colours
def hx(s): return tuple(int(s[i:i+2],16)/255 for i in (0,2,4))
def mix(a,b,t): return tuple(a[i]+(b[i]-a[i])*t for i in range(3))
def dark(c,t=1.0): return mix(c,(c[0]*.66,c[1]*.56,c[2]*.78),t)       # shade leans to violet
def lite(c,t=.35): return mix(c,(1,.97,.88),t)                        # light leans to the lamp
INK=hx('2a1a24'); GOLD=hx('f5c451'); AMBER=hx('e08a2e'); RED=hx('d8452e'); JADE=hx('3fa37c'); PAPER=hx('f4e7cc')
NIGHT=hx('141a3c'); BLUE=hx('2b3a7a'); VIOLET=hx('5a4a9c'); WOOD=hx('4a2a22'); STEEL=hx('b9c6dc'); BRASS=hx('d9a24a')
QUALITY={'C':hx('c9ced8'),'B':hx('4fb98d'),'A':hx('4b8fe0'),'S':hx('a06be0'),'SS':hx('f5c451')}
LEVEL={'C':0,'B':1,'A':2,'S':3,'SS':4}
SKIN=[tuple(map(hx,p)) for p in (('fde0c6','f0ab92'),('f6caa6','dd957a'),('e0a87c','ba7558'),('b27a55','85523f'))]
HAIR={k:hx(v) for k,v in dict(ink='3d3a5c',umber='5d3b36',chestnut='8f5038',rust='c2623a',wheat='dba652',
      silver='c3cbe0',snow='ece9ee',teal='2f6f78',plum='7b4470',lilac='8f7fc4',rose='d98692',night='34508f').items()}
PALETTE={ # main, inner, accent
 'red':('d1493a','f4e7cc','34509a'),'jade':('3fa37c','f4e7cc','e08a2e'),'blue':('3c62b4','f4e7cc','d8452e'),
 'violet':('7059b8','e4dbf4','f0b846'),'ochre':('dd9d3e','f7ead0','8e3b34'),'white':('f3ecdf','9fb2d2','d8452e'),
 'wine':('9c3650','f6dccb','e2a83e'),'teal':('2f909a','f4e7cc','ec7a56'),'slate':('5c6c92','ecdcb8','e08a2e'),
 'dusk':('4d4278','d9cfe8','e5683e'),'sand':('d9c298','7c5343','3fa37c'),'rose':('dc7f86','fbeee2','5a4a9c')}
LINE=3.0      # units of outline; 3 px where the figure stands 250 px high, the house weight

# ------------------------------------------------------------------ curves
def curve(ctx,pts,closed=True):
    n=len(pts)
    def tan(i):
        p=pts[i]
        if len(p)>2 or (not closed and i in (0,n-1)): return None
        a=pts[(i-1)%n]; b=pts[(i+1)%n]
        d1=(p[0]-a[0],p[1]-a[1]); d2=(b[0]-p[0],b[1]-p[1])
        l1=math.hypot(*d1) or 1e-6; l2=math.hypot(*d2) or 1e-6
        t=(d1[0]/l1*l2+d2[0]/l2*l1, d1[1]/l1*l2+d2[1]/l2*l1)
        l=math.hypot(*t) or 1e-6
        return (t[0]/l,t[1]/l)
    T=[tan(i) for i in range(n)]
    ctx.move_to(pts[0][0],pts[0][1])
    for i in range(n if closed else n-1):
        a=pts[i]; b=pts[(i+1)%n]; ta=T[i]; tb=T[(i+1)%n]
        dx=b[0]-a[0]; dy=b[1]-a[1]; L=math.hypot(dx,dy) or 1e-6
        ux,uy=dx/L,dy/L
        def refl(t):
            d=t[0]*ux+t[1]*uy; return (2*d*ux-t[0], 2*d*uy-t[1])
        if ta is None and tb is None:
            c=(a[2] if len(a)>2 else 0)*L*4/3
            nx,ny=uy*c,-ux*c
            ctx.curve_to(a[0]+dx*.33+nx,a[1]+dy*.33+ny,a[0]+dx*.67+nx,a[1]+dy*.67+ny,b[0],b[1]); continue
        if ta is None: ta=refl(tb)
        if tb is None: tb=refl(ta)
        ca=max(-.1,ta[0]*ux+ta[1]*uy); cb=max(-.1,tb[0]*ux+tb[1]*uy)
        ha=2/3*L/(1+ca); hb=2/3*L/(1+cb)
        ctx.curve_to(a[0]+ta[0]*ha,a[1]+ta[1]*ha,b[0]-tb[0]*hb,b[1]-tb[1]*hb,b[0],b[1])
    if closed: ctx.close_path()
def path(ctx,p):
    ctx.new_path()
    p(ctx) if callable(p) else curve(ctx,p)
def taper(ctx,p,w0,w1,w2,col,a=1.0):
    """a brush stroke along 3 or 4 control points, w0..w1..w2 wide"""
    if len(p)==3:
        q=p; p=(q[0],(q[0][0]+(q[1][0]-q[0][0])*2/3,q[0][1]+(q[1][1]-q[0][1])*2/3),(q[2][0]+(q[1][0]-q[2][0])*2/3,q[2][1]+(q[1][1]-q[2][1])*2/3),q[2])
    L=[];R=[];N=14
    for i in range(N+1):
        t=i/N;u=1-t
        x=u**3*p[0][0]+3*u*u*t*p[1][0]+3*u*t*t*p[2][0]+t**3*p[3][0]
        y=u**3*p[0][1]+3*u*u*t*p[1][1]+3*u*t*t*p[2][1]+t**3*p[3][1]
        dx=u*u*(p[1][0]-p[0][0])+2*u*t*(p[2][0]-p[1][0])+t*t*(p[3][0]-p[2][0])
        dy=u*u*(p[1][1]-p[0][1])+2*u*t*(p[2][1]-p[1][1])+t*t*(p[3][1]-p[2][1])
        l=math.hypot(dx,dy) or 1e-6
        w=(w0*u*u+2*u*t*(2*w1-(w0+w2)/2)+w2*t*t)/2
        L.append((x-dy/l*w,y+dx/l*w)); R.append((x+dy/l*w,y-dx/l*w))
    ctx.new_path(); ctx.move_to(*L[0])
    for q in L[1:]+R[::-1]: ctx.line_to(*q)
    ctx.close_path(); ctx.set_source_rgba(*col,a); ctx.fill()
def vgrad(y0,y1,stops):
    g=cairo.LinearGradient(0,y0,0,y1)
    for t,c in stops: g.add_color_stop_rgba(t,*(c if len(c)==4 else c+(1,)))
    return g
def glow(ctx,x,y,r,c,a,sy=1):
    ctx.save(); ctx.translate(x,y); ctx.scale(1,sy); g=cairo.RadialGradient(0,0,0,0,0,r)
    for t,k in ((0,1),(.25,.72),(.5,.36),(.75,.11),(1,0)): g.add_color_stop_rgba(t,*c,a*k)
    ctx.set_source(g); ctx.arc(0,0,r,0,math.tau); ctx.fill(); ctx.restore()
def ell(ctx,x,y,rx,ry=None,rot=0):
    ctx.save(); ctx.translate(x,y); ctx.rotate(rot); ctx.scale(rx,ry or rx); ctx.new_sub_path(); ctx.arc(0,0,1,0,math.tau); ctx.restore()
def E(x,y,rx,ry=None,rot=0): return lambda c: ell(c,x,y,rx,ry,rot)
def line(ctx,pts,w,col,a=1.0,closed=False):
    ctx.new_path(); curve(ctx,pts,closed); ctx.set_line_cap(cairo.LINE_CAP_ROUND); ctx.set_line_join(cairo.LINE_JOIN_ROUND)
    ctx.set_source_rgba(*col,a); ctx.set_line_width(w); ctx.stroke()
def star(ctx,x,y,r,col,a=1.0,k=.22,n=4):
    ctx.new_path()
    for i in range(2*n):
        q=r if i%2==0 else r*k; t=math.pi*i/n-math.pi/2; ctx.line_to(x+math.cos(t)*q,y+math.sin(t)*q)
    ctx.close_path(); ctx.set_source_rgba(*col,a); ctx.fill()

class Part:
    def __init__(s): s.L=[]; s.over=[]
    def form(s,p,col,sh=(3,2.6),hi=(1.6,1.6),ink=1,thin=.34,sa=1,ha=.45,deco=None,bot=.25,shc=None):
        s.L.append((p,col,sh,hi,ink,thin,sa,ha,deco,bot,shc))
    def on(s,fn): s.L.append(fn)                 # free drawing between the forms
    def atop(s,fn): s.over.append(fn)            # shadows that only fall on what is there
    def draw(s,ctx):
        ctx.save(); ctx.set_line_join(cairo.LINE_JOIN_ROUND); ctx.set_line_cap(cairo.LINE_CAP_ROUND)
        if s.over: ctx.push_group()
        for f in s.L:
            if callable(f) or not f[4]: continue
            path(ctx,f[0]); ctx.set_source_rgb(*INK); ctx.set_line_width(2*LINE*f[4]); ctx.stroke()
        for f in s.L:
            if callable(f): ctx.save(); f(ctx); ctx.restore(); continue
            p,col,sh,hi,ink,thin,sa,ha,deco,bot,shc=f
            ctx.save(); path(ctx,p); x0,y0,x1,y1=ctx.path_extents()
            ctx.set_source(vgrad(y0,y1,((0,lite(col,.12)),(.45,col),(1,dark(col,bot)))))
            ctx.fill_preserve(); ctx.clip()
            for d,c,a in ((sh,shc or dark(col),sa),(hi and (-hi[0],-hi[1]),lite(col,.55),ha)):
                if not d: continue               # the form minus itself moved leaves a crescent: shade, or light
                path(ctx,p); ctx.save(); ctx.translate(-d[0],-d[1]); p(ctx) if callable(p) else curve(ctx,p); ctx.restore()
                ctx.set_fill_rule(cairo.FILL_RULE_EVEN_ODD); ctx.set_source_rgba(*c,a); ctx.fill(); ctx.set_fill_rule(cairo.FILL_RULE_WINDING)
            if deco: deco(ctx)
            ctx.restore()
            if thin:
                path(ctx,p); ctx.set_source_rgb(*mix(dark(dark(col)),INK,.45)); ctx.set_line_width(LINE*thin*1.3); ctx.stroke()
        if s.over:
            for f in s.over: ctx.set_operator(cairo.OPERATOR_ATOP); ctx.save(); f(ctx); ctx.restore()
            ctx.pop_group_to_source(); ctx.paint()
        ctx.restore()

# ------------------------------------------------------------------ hair
# A lock is a leaf along the curve root - control - tip. Styles are lists of locks in head coordinates
# (0,0 = middle of the head, 45 to the cheeks, 49 to the chin); later ones lie on top.
def lock(P,rx,ry,cx,cy,tx,ty,w,col,root=.2,peak=.5,shine=(.3,.44),sh=(2.0,1.0),thin=.3,bot=.45):
    def S(t):
        u=1-t; return (u*u*rx+2*u*t*cx+t*t*tx, u*u*ry+2*u*t*cy+t*t*ty)
    def N(t):
        u=1-t; dx=u*(cx-rx)+t*(tx-cx); dy=u*(cy-ry)+t*(ty-cy); l=math.hypot(dx,dy) or 1e-6
        return (-dy/l,dx/l)
    a=[];b=[]
    for t,k in ((0,root),(.22,root+(1-root)*.6),(peak,1),(peak+(1-peak)*.6,.62)):
        x,y=S(t);n=N(t);h=w*k/2
        a.append((x+n[0]*h,y+n[1]*h)); b.append((x-n[0]*h,y-n[1]*h))
    a[0]+=(0,); b[0]+=(0,)
    def deco(ctx):
        if LINE<1.6:         # seen large: single hairs
            for k,c,a in ((-.24,lite(col,.3),.55),(.16,dark(dark(col)),.45),(.30,dark(dark(col)),.4)):
                p=[(S(t)[0]-N(t)[0]*k*w*f,S(t)[1]-N(t)[1]*k*w*f) for t,f in ((.12,.7),(.4,1.1),(.66,1),(.9,.3))]; taper(ctx,p,.1,1.0,.1,c,a)
        if not shine: return
        s,e=shine; pts=[]
        for t,k in ((s,-.42),(s+.02,-.05),(s+.01,.30),(e-.02,.30),(e-.06,.12),(e+.03,-.02),(e-.05,-.18),(e,-.42)):
            x,y=S(t); n=N(t); pts.append((x-n[0]*k*w,y-n[1]*k*w,0))
        path(ctx,pts); ctx.set_source_rgba(*lite(col,.42),.7); ctx.fill()
    P.form(a+[(tx,ty,0)]+b[::-1],col,sh=sh,hi=(1.2,1),ha=.3,deco=deco,thin=thin,bot=bot)
def locks(P,col,L,**k):
    for l in L: lock(P,*l,col=col,**k)
DOME=[(-53,6),(-54.5,-18),(-42,-45),(-6,-60),(29,-54.5),(50,-33),(55,-6),(50,10,0),(44,-8),(30,-22),(12,-29,0),(-16,-21),(-36,-6),(-46,12,0)]
def braid(P,col,pts,w,tie,end=True):
    """plaited links along pts"""
    n=len(pts)
    for i,(x,y) in enumerate(pts):
        k=1-.35*i/n
        P.form([(x-w*k*.55,y-w*.42),(x,y-w*.62,0),(x+w*k*.55,y-w*.42),(x+w*k*.5,y+w*.25),(x,y+w*.62,0),(x-w*k*.5,y+w*.25)],col,sh=(1.8,1.6),hi=(1,1),thin=.3,
               deco=lambda c,x=x,y=y: taper(c,((x-w*.3,y-w*.3),(x,y+w*.05),(x+w*.05,y+w*.45)),.3,1.2,.3,dark(dark(col)),.7))
    if end:
        x,y=pts[-1]; y+=w*.55
        lock(P,x,y,x-3,y+10,x-2,y+19,w*.8,col,root=.5,shine=None)
        P.form([(x-w*.36,y-3),(x+w*.36,y-3),(x+w*.36,y+3),(x-w*.36,y+3)],tie,sh=(1,1),hi=None)
def ribbon(P,x,y,c,k=1,tail=1,side=-1):
    if tail:
        for q,l in ((side*7,26),(side*13,20)):
            P.form([(x,y,0),(x+q*.5*k-3,y+l*.5*k),(x+q*k-3,y+l*k,0),(x+q*k+2,y+l*k-4,0),(x+q*k+5,y+l*k,0),(x+q*.5*k+4,y+l*.5*k)],dark(c,.25),sh=(1.4,1),hi=None)
    for s in (-1,1): P.form([(x,y,0),(x+s*6*k,y-7*k),(x+s*13*k,y-6*k),(x+s*12*k,y+5*k),(x+s*5*k,y+4*k)],c,sh=(1.5,1.4))
    P.form(E(x,y,3.2*k,3.6*k),lite(c,.15),sh=(1,1))
def bun(P,x,y,r,col,k=1):
    def deco(c):
        for q in (.1,.42,.72): taper(c,((x-r*1.0,y+r*(q-.5)),(x-r*.1,y+r*(q+.15)),(x+r*.95,y+r*(q-.75))),.3,1.5,.3,dark(dark(col)),.65)
        taper(c,((x-r*.62,y-r*.1),(x-r*.55,y-r*.62),(x-r*.02,y-r*.72)),.5,3,.5,lite(col,.45),.75)
    P.form(E(x,y,r,r*.93,-.2),col,sh=(3,3),deco=deco,bot=.4)

def hair_front(P,k,col,acc=RED):
    d=lambda **q: P.form(DOME,col,sh=(3,3),thin=.3,**q)
    if k=='sweep':
        d(); locks(P,col,((2,-58,-64,-44,-45,40,18),(20,-56,62,-44,47,38,15),(6,-57,-48,-47,-41,8,21),(16,-56,48,-46,39,1,18),
             (8,-56,-28,-46,-27,-2,20),(14,-56,28,-40,27,-7,15),(11,-57,-8,-40,-11,-3,19),(12,-57,8,-32,3,-9,12)),peak=.56)
    elif k=='blunt':
        d(); locks(P,col,((2,-58,-66,-40,-47,44,20),(20,-56,64,-40,49,42,17)),peak=.7)
        Q=[(-43,-6,0),(-46,-30),(-20,-54),(12,-57),(38,-47),(46,-24),(43,-5,0),(36,-7,0),(34.5,-11,0),(33,-6.5,0),(20,-6,0),(18.5,-11,0),(17,-5.5,0),(2,-5,0),(.5,-11,0),(-1,-5,0),(-17,-5,0),(-19,-11,0),(-20.5,-5,0),(-33,-6,0),(-34.5,-11,0),(-36,-6,0)]
        def deco(c):
            for x in (-34,-19,0,18,34): taper(c,((x,-10),(x*.9,-30),(10+(x-10)*.35,-56)),1.6,1.3,.2,dark(dark(col)),.8)
            for x in (-39,-26.5,-9.5,9,26,39): 
                y=-38+x*x*.010; X=lambda q:x+(q-.1*x*.5); path(c,[(X(-6),y,0),(X(0),y-1.5),(X(6),y,0),(X(5.4),y+8,0),(X(3),y+5,0),(X(.6),y+10,0),(X(-2),y+5.5,0),(X(-6),y+8,0)]); c.set_source_rgba(*lite(col,.42),.7); c.fill()
        P.form(Q,col,sh=(3,2),deco=deco,thin=.3,bot=.45)
    elif k=='curtain':
        d(); locks(P,col,((6,-58,-66,-50,-47,42,20),(12,-58,66,-50,49,40,17),(8,-58,-50,-56,-43,14,21),(10,-58,52,-54,42,10,18),
             (8,-58,-34,-52,-36,-3,17),(10,-58,38,-50,36,-6,14)),peak=.6)
        lock(P,9,-56,0,-40,-5,-22,8,col)
    elif k=='fringe':
        d(); locks(P,col,((2,-58,-60,-40,-45,26,15),(20,-56,60,-40,47,24,13),(0,-57,-50,-44,-37,0,20),(18,-56,46,-44,37,-3,17),
             (4,-56,-30,-42,-22,-3,19),(16,-56,30,-42,23,-5,17),(8,-56,-6,-38,-7,-4,18),(12,-56,12,-38,9,-5,17)),peak=.6)
    elif k=='veil':
        d(); locks(P,col,((4,-58,-66,-46,-47,42,20),(20,-56,64,-44,48,36,16),(24,-56,50,-46,42,4,18),
             (20,-57,-58,-50,-38,26,24),(22,-57,-40,-48,-24,22,22),(24,-56,-14,-44,-14,6,19),(25,-56,8,-40,2,-8,15),(25,-56,34,-42,30,-8,12)),peak=.6)
    elif k=='tousled':
        d(); locks(P,col,((24,-44,52,-62,67,-52,21),(8,-44,-40,-66,-67,-48,22),(18,-44,36,-72,50,-75,20),(10,-44,-18,-72,-46,-73,21),(12,-44,18,-76,26,-86,18),(10,-44,-2,-74,-14,-87,20)),peak=.42,root=.6,shine=None,bot=.1)
        locks(P,col,((-4,-58,-64,-46,-49,18,16),(18,-57,62,-44,50,16,14),(0,-58,-52,-48,-44,0,19),(16,-57,50,-46,42,-4,17),(2,-57,-36,-48,-33,-5,18),
             (14,-57,34,-44,32,-9,16),(6,-57,-18,-44,-17,-7,18),(10,-57,20,-36,17,-8,15),(9,-57,0,-40,0,-5,15)),peak=.55)
    elif k=='swept':
        d(); locks(P,col,((-6,-50,-62,-40,-48,16,15),(24,-52,62,-40,49,16,14)),peak=.55,shine=None)
        locks(P,col,((40,-14,34,-52,-4,-66,22),(30,-18,14,-60,-30,-62,22),(18,-20,-6,-60,-50,-48,21),(4,-20,-26,-52,-58,-30,19),(-10,-18,-40,-44,-58,-12,16)),peak=.4,root=.35,shine=(.3,.42))
        lock(P,38,-22,30,-36,16,-12,8,col)
    elif k=='slick' or k=='wisps':
        H=[(-50,14,0),(-54,-12),(-43,-43),(-6,-58),(29,-53),(50,-32),(53,-4),(48,14,0),(44,-4),(37,-22),(22,-31),(10,-28,0),(-12,-32),(-32,-22),(-42,-2)]
        def deco(c):
            for x,y in ((-38,-12),(-29,-24),(-17,-30),(-3,-31),(10,-29),(23,-31),(34,-25),(42,-10)):
                taper(c,((x,y),(x*.95-2,y-14),(2+(x-2)*.3,-60)),1.8,1.4,.2,dark(dark(col)),.75)
            for x in (-40,-30,-19,-8,4,16,28,38):
                y=-43+x*x*.012; taper(c,((x-1,y+7),(x-1.5,y),(x*.9,y-5)),.4,4.2,.4,lite(col,.42),.7)
        P.form(H,col,sh=(3,3),deco=deco,thin=.3)
        if k=='wisps': locks(P,col,((-14,-50,-56,-30,-45,48,11),(26,-50,58,-30,47,44,9),(8,-52,-26,-44,-27,-10,8)),peak=.62,shine=(.5,.58),root=.03)
        else: locks(P,col,((-38,-20,-50,-4,-45,24,8),(44,-18,52,0,47,22,7)),shine=None)
    elif k=='crop':
        H=[(-49,16,0),(-54,-10),(-45,-40),(-8,-56.5),(29,-52),(49,-31),(53,-4),(47,16,0),(45,-4),(40,-17,0),(34,-24,0),(26,-19,0),(16,-26,0),(6,-20,0),(-5,-26,0),(-16,-19,0),(-27,-23,0),(-34,-14,0),(-41,-10,0),(-43,2)]
        def deco(c):
            for x,y in ((-38,-16),(-27,-23),(-5,-26),(16,-26),(34,-24)): taper(c,((x,y),(x-2,y-9),(x*.8,y-16)),1.9,1.2,.2,dark(dark(col)),.7)
            for x in (-38,-28,-17,-6,5,27,36): taper(c,((x-2,-38+x*x*.011),(x-1,-43+x*x*.011),(x+1.5,-48+x*x*.011)),.4,4,.4,lite(col,.42),.6)
        P.form(H,col,sh=(3,3),deco=deco,thin=.3)
    elif k=='curls':
        for x,y,r in ((-47,16,10),(-53,0,12),(-52,-18,14),(50,14,9),(55,-2,11),(52,-20,14),(-42,-38,16),(41,-41,15),(-24,-52,16),(24,-54,16),(0,-58,17),
                      (-36,-20,13),(36,-22,12),(-22,-28,14),(24,-31,13),(-4,-33,14),(11,-35,12)):
            def deco(c,x=x,y=y,r=r):
                taper(c,((x+r*.5,y-r*.2),(x+r*.3,y+r*.7),(x-r*.5,y+r*.3)),.3,1.5,.2,dark(dark(col)),.7)
                taper(c,((x-r*.6,y+r*.05),(x-r*.5,y-r*.6),(x+r*.1,y-r*.65)),.4,2.6,.4,lite(col,.42),.6)
            P.form(E(x,y,r,r*.95),col,sh=(2.2,2.2),deco=deco,thin=.3)
    elif k=='child':
        locks(P,col,((4,-50,4,-72,18,-74,9),(2,-50,-4,-70,-14,-68,8)),shine=None)
        d(); locks(P,col,((2,-58,-60,-40,-46,22,15),(20,-56,60,-40,48,20,13),(2,-57,-48,-46,-36,-8,21),(18,-56,46,-44,37,-9,18),
             (6,-56,-28,-44,-20,-13,20),(14,-56,30,-42,23,-13,18),(10,-56,2,-40,2,-15,19)),peak=.62)

def hair_back(P,k,col,acc=RED,ht=0):
    b=dark(col,.55)
    nape=lambda y,w=48: P.form([(-w,-14),(-40,-46),(0,-56),(40,-46),(w+4,-14),(w-2,y*.7),(w*.6,y),(0,y+2),(-w*.6,y),(-w,y*.7)],b,sh=None,hi=None)
    K=dict(shine=None)
    def fall(wm,ym,we,ye,n,cut=9,lean=0,flat=False):
        """one mass of hair with n pointed ends; strands run up from the gaps"""
        R=[];gaps=[]
        for i in range(n):
            x=we-2*we*i/(n-1); e=abs(x)/we; y=ye-e*e*7+(4 if i%2 else 0)
            R.append((x+lean,y,.07 if not flat else 0))
            if i<n-1:
                g=(x-we/(n-1)*(.8 if not flat else .95)+lean, y-cut*(1 if i%2 else 1.35)); gaps.append(g); R.append(g+(-.07 if not flat else 0,))
        P.form([(-40,-46),(0,-56),(42,-46),(wm*.96,(ym-46)*.5),(wm+2,ym)]+R+[(-wm+lean*.5,ym),(-wm*.96,(ym-46)*.5)],b,sh=(4,2),hi=(2,1),bot=.5,
            deco=lambda c:[taper(c,((x,y+1),(x*1.08,y*.55),(x*.62,min(0,y-50))),2.2,1.5,.2,dark(dark(b)),.75) for x,y in gaps]+
                          [taper(c,((x-5,y-6),(x*1.05-5,y*.6),(x*.7-4,y*.25)),.3,2.2,.3,lite(b,.3),.35) for x,y in gaps[::2]])
    if k=='short':
        locks(P,b,((-20,0,-52,20,-42,38,16),(-8,10,-30,34,-24,44,16),(20,0,54,20,44,36,16),(8,10,30,34,26,44,16)),**K)
    elif k=='bob': fall(56,16,40,50,6)
    elif k in('long','halfup'): fall(56,34,44,112,6,14,-2)
    elif k=='straight': fall(54,40,50,108,7,5,0,True)
    elif k=='wave':
        nape(40); fall(58,20,30,60,3)
        for s,x in ((1,4),(-1,-2)):
            for q in ((30,-10,74,14,44,44,70,92,24),(16,0,50,24,22,54,46,104,22)):
                X=lambda v: x+s*v
                P.form([(X(q[0]-9),q[1],0),(X(q[2]-14),q[3]),(X(q[4]-9),q[5]+4),(X(q[6]-8),q[7]-14),(X(q[6]-14),q[7],0),(X(q[6]+2),q[7]-16),(X(q[6]-2),q[7]-34),(X(q[4]+10),q[5]-4),(X(q[2]+2),q[3]-4),(X(q[0]+10),q[1]-12,0)],b,sh=(2.4,1.4),hi=(1.4,1),bot=.5)
    elif k=='pony':
        nape(32,46); locks(P,b,((-26,-46,-96,-70,-84,44,30),(-30,-46,-86,-40,-66,62,26),(-28,-44,-112,-50,-98,20,20)),peak=.55,**K)
        locks(P,col,((-26,-48,-88,-74,-78,34,20),),peak=.5,shine=(.28,.36))
        P.form(E(-33,-50,6,8,.7),acc,sh=(1.5,1.5))
    elif k=='twin':
        nape(32,46)
        for s in (-1,1):
            locks(P,b,((s*40,-30,s*92,-36,s*72,78,28),(s*42,-30,s*76,-10,s*58,66,24),(s*42,-30,s*102,-24,s*88,50,18)),peak=.55,**K)
            lock(P,s*42,-32,s*88,-34,s*74,56,15,col,shine=(.25,.34))
            P.form(E(s*47,-30,6,8,-s*.5),acc,sh=(1.5,1.5))
    elif k=='buns':
        nape(32,46)
        for s in (-1,1):
            x=s*37+2; ribbon(P,x+s*3,-40,acc,.8,1,s); bun(P,x,-54,17,col)
    elif k=='loops':
        nape(32,46)
        for s in (-1,1):
            for x,y,rx,ry,q in ((s*20+2,-72,11,19,s*.12),(s*38+2,-66,11,18,s*.62)):
                def ring(c,x=x,y=y,rx=rx,ry=ry,q=q):
                    for k,f in ((1,c.arc),(.46,c.arc_negative)):
                        c.save(); c.translate(x,y); c.rotate(q); c.scale(rx*k,ry*k*(1 if k==1 else 1.15)); c.new_sub_path(); f(0,0,1,0,math.tau*(1 if k==1 else -1)); c.close_path(); c.restore()
                P.form(ring,col,sh=(2,2),hi=(1.4,1.4),ink=.9)
            ribbon(P,s*33+2,-50,acc,.7,1,s)
    elif k=='topknot':
        nape(30,46); lock(P,2,-58,10,-78,-20,-88,16,col,shine=None); bun(P,0,-65,13,col)
        P.form([(-11,-56),(0,-59),(12,-55.5),(11,-50),(0,-53),(-11,-51)],acc,sh=(1.4,1.2))
        P.on(lambda c:(line(c,[(-20,-62),(22,-68)],4.6,INK),line(c,[(-20,-62),(22,-68)],2,GOLD)))
    elif k=='tie':
        nape(34); locks(P,b,((-20,20,-74,40,-60,96,20),(-18,22,-60,50,-50,86,16)),**K); ribbon(P,-34,36,acc,.7,0)
    elif k=='braid':
        nape(36); braid(P,col,[(-45,34),(-50,46),(-53,58),(-54,70),(-53,82)],17,acc)
    elif k=='braids':
        nape(32,46)
        for s in (-1,1): braid(P,col,[(s*48,26),(s*55,37),(s*59,48),(s*60,59)],15,acc)
    elif k=='cloud':
        for x,y,r in ((-48,24,13),(-40,36,12),(50,22,12),(42,35,12),(-22,40,12),(24,40,12)): P.form(E(x,y,r),b,sh=(2,2),hi=None)
    if k=='halfup':
        bun(P,-4,-64,14,col); P.form([(-16,-55),(-4,-58),(9,-55),(8,-50),(-4,-52),(-15,-50)],acc,sh=(1.4,1.2))
HAIRDO={ # name: front, back
 'sweep':('sweep','long'),'bob':('blunt','bob'),'pony':('sweep','pony'),'twin':('fringe','twin'),'buns':('fringe','buns'),
 'topknot':('slick','topknot'),'braid':('veil','braid'),'braids':('child','braids'),'loops':('wisps','loops'),'wave':('curtain','wave'),
 'tousled':('tousled','short'),'swept':('swept','short'),'tail':('tousled','tie'),'crop':('crop','none'),'curls':('curls','cloud'),
 'shaven':('none','none'),'halfup':('curtain','halfup'),'hime':('blunt','straight')}

# ------------------------------------------------------------------ the head
FACE=[(-2,-46),(-32,-36),(-44,-8),(-42,15),(-29,34),(-8,46),(8,49.5),(21,45),(36,31),(43.5,13),(44,-8),(33,-36)]
JAW =[(-2,-46),(-32,-36),(-44,-8),(-43,17),(-34,36),(-13,48),(8,51),(25,47),(39,33),(44.5,14),(44,-8),(33,-36)]
ROUND=[(-2,-46),(-32,-36),(-44.5,-8),(-46,16),(-38,37),(-15,50),(8,52.5),(27,49),(43,34),(47.5,14),(44.5,-8),(33,-36)]
def eye(ctx,x,y,w,h,out,iris,kind='round',lash=1,mood='calm'):
    """out=-1: the outer corner is on the left. Layers: white, iris, pupil, pooled light, lid shade, lights, lids."""
    if kind=='closed' and mood=='calm': mood='glad'
    if kind=='closed': kind='soft'
    ctx.save(); ctx.translate(x,y); s=out
    if mood=='hurt':     # pressed shut
        for q in (-1,1): taper(ctx,((w*.42*s,q*w*.30),(w*.1*s,q*w*.1),(-w*.42*s,q*.6)),1.5,3.6,1.6,INK)
        ctx.restore(); return
    if mood=='out':      # closed, peaceful
        taper(ctx,((-w*.5,1),(-w*.3,h*.26),(w*.3,h*.26),(w*.5,1)),1.4,3.4,1.4,INK)
        for q in (-.25,.05,.33): taper(ctx,((w*q,h*.17),(w*q*1.25,h*.26),(w*q*1.5,h*.31)),1.5,1,.2,INK)
        ctx.restore(); return
    if mood=='glad':     # closed, laughing
        taper(ctx,((-w*.52,h*.14),(-w*.3,-h*.24),(w*.3,-h*.24),(w*.52,h*.14)),1.6,4.2,1.6,INK); ctx.restore(); return
    tilt={'keen':-.13,'soft':.08,'narrow':-.05}.get(kind,0); ctx.rotate(-tilt*s*-1)
    lid={'round':0,'soft':1.5,'keen':4,'sleepy':7,'narrow':7}[kind]; 
    if mood=='shout': lid=max(lid-2,0)
    ctx.scale(w/20,h/26)
    top=-12.5+lid
    W=[(-9*s,4),(-6.5*s,-6+lid*.7),(1*s,top),(8*s,-8+lid*.8),(10*s,1),(7.5*s,10),(0,13),(-6*s,11)]
    ctx.save(); path(ctx,W); ctx.set_source_rgb(*hx('fffaf4')); ctx.fill_preserve(); ctx.clip()
    ix=.4*s
    ell(ctx,ix,0,8.6,12.4); ctx.set_source(vgrad(-12,12,((0,dark(dark(iris))),(.42,iris),(.8,lite(iris,.35)),(1,lite(iris,.6))))); ctx.fill()
    ell(ctx,ix,0,8.1,11.9); ctx.set_source_rgb(*mix(dark(dark(iris)),INK,.4)); ctx.set_line_width(1.2); ctx.stroke()
    ell(ctx,ix,-.5,3.7,6.2); ctx.set_source_rgb(*mix(dark(dark(iris)),INK,.75)); ctx.fill()
    ell(ctx,ix,7.6,5,2.7); ctx.set_source_rgba(*lite(iris,.75),.75); ctx.fill()
    path(ctx,[(-12,-18),(12,-18),(12,top+7),(0,top+4.3),(-12,top+7)]); ctx.set_source_rgba(.16,.08,.25,.45); ctx.fill()
    ctx.restore()
    ell(ctx,ix-3.4,-4.8+lid*.55,3.4,4.3-lid*.12,-.25); ctx.set_source_rgb(1,1,1); ctx.fill()
    ell(ctx,ix+3.7,5.6,1.5,1.9); ctx.set_source_rgba(1,1,1,.9); ctx.fill()
    U=[(-10*s,5,0),(-7.2*s,-7+lid*.75),(0.5*s,top-2.1),(8*s,-11.2+lid*.85),(12*s,-4.5+lid*.4)]
    U+=[(16.5*s,-7+lid*.3,0),(13.2*s,1.2)] if lash else [(13*s,-1+lid*.2,0)]
    U+=[(9.8*s,3.4,0),(8*s,-6+lid*.85),(1*s,top+1.7),(-5.6*s,-5+lid*.75)]
    path(ctx,U); ctx.set_source_rgb(*INK); ctx.fill()
    taper(ctx,((-4*s,12.8),(2*s,14.8),(8.5*s,9.4)),.2,1.3,.3,INK,.8)
    taper(ctx,((-5.5*s,top-2),(1*s,top-7.3),(8.5*s,top-3)),.2,1.3,.2,hx('a5604e'),.8)
    ctx.restore()
def brow(ctx,x,y,w,out,th,col,mood,kind):
    """mood moves the inner end: down for anger, up for pain"""
    inn={'shout':5,'keen':3,'hurt':-5,'out':-2,'worry':-4}.get(mood,{'keen':2.5,'soft':-1.5}.get(kind,0)); s=out
    taper(ctx,((x-s*w*.5,y+inn),(x-s*w*.1,y-4+inn*.3),(x+s*w*.55,y+1-inn*.25)),th*.75,th*1.15,.5,INK if th>3.4 else mix(col,INK,.25))
def mouth(ctx,k,x,y,skin,sh):
    red=hx('8a2e2e'); ctx.save(); ctx.translate(x,y)
    def hole(p,tongue=True,teeth=True):
        path(ctx,p); ctx.set_source_rgb(*hx('7c2430')); ctx.fill_preserve(); ctx.save(); ctx.clip()
        if tongue: ell(ctx,.5,9,6,4.5); ctx.set_source_rgb(*hx('ee7f78')); ctx.fill()
        if teeth: ctx.rectangle(-14,-6,28,6.2); ctx.set_source_rgb(1,.98,.94); ctx.fill()
        ctx.restore(); path(ctx,p); ctx.set_source_rgb(*INK); ctx.set_line_width(1.5); ctx.stroke()
    if k=='smile': taper(ctx,((-7,-1),(0,5),(7,-1.5)),.9,2.4,.9,red)
    elif k=='smirk': taper(ctx,((-6,1.5),(2,3.5),(8,-2.5)),.8,2.4,1.2,red); taper(ctx,((8,-4.5),(9.5,-2.5),(8.5,-.5)),.3,1.3,.3,sh)
    elif k=='flat': taper(ctx,((-5,.8),(0,.2),(5.5,.4)),.8,2.2,.8,red)
    elif k=='cat': taper(ctx,((-8,-2),(-5,4),(0,0)),.8,2,1,red); taper(ctx,((0,0),(5,4),(8,-2.5)),1,2,.8,red)
    elif k=='pout': taper(ctx,((-4,2.5),(0,-1.5),(4.5,2)),.8,2.4,.8,red); taper(ctx,((-2,5.6),(0,6.4),(2.4,5.4)),.2,1.2,.2,sh)
    elif k=='open': hole([(-7.5,-2.5,0),(0,-1),(7.5,-3,0),(5.5,5),(0,7.5),(-5.5,5)])
    elif k=='grin': hole([(-10,-3,0),(0,-.5),(10,-3.5,0),(7,4.5),(0,6.5),(-7,5)],False)
    elif k=='shout': hole([(-7,-4),(0,-6),(7.5,-4.5),(8,4),(0,9.5),(-7,5)])
    elif k=='grit': hole([(-8,-1),(0,-4),(8,-1.5),(7.5,4),(0,2.5),(-7.5,4.5)],False,False); ctx.restore(); return
    elif k=='faint': taper(ctx,((-5,2),(-2,-1.5),(2,3.5),(5,0)),.8,2,.8,red)
    if k in('smile','flat'): taper(ctx,((-2,6.2),(0,7.2),(2.6,6)),.2,1.2,.2,sh)
    ctx.restore()
def head(P,w,mood='calm',over=None):
    """the face in head coordinates; w is the person"""
    skin,sh=SKIN[w['skin']]; f=w['sex']=='f'; old=w['age']=='old'; kid=w['age']=='child'
    hc=HAIR[w['haircol']]; F=ROUND if w.get('build')=='stout' else FACE if f or kid else JAW
    P.form([(-41,3),(-48,1),(-51,10),(-46,21),(-40,20)],skin,sh=(2,2),shc=sh)
    if w['hair']=='shaven': F=[(1,-59),(-21,-54.5),(-38,-39),(-45,-14)]+F[3:-2]+[(45,-14),(39,-39),(23,-54.5)]
    def fringe(c):               # the shade of hair and hat on the brow: the cheapest depth there is
        if not over: return
        c.push_group(); c.translate(2.2,4.6)
        for f in over.L:
            if not callable(f): path(c,f[0]); c.set_source_rgb(*sh); c.fill()
        c.pop_group_to_source(); c.paint_with_alpha(.85)
    P.form(F,skin,sh=(3.4,2.6),hi=None,shc=sh,bot=0,deco=fringe)
    def on(c):
        taper(c,((-47.5,6),(-45,8),(-46,15)),.3,1.5,.3,sh)
        for x,r in ((-25,13),(32,11)): glow(c,x,27,r,hx('f0604a'),.5 if f or kid else .26,.6)
        if f or kid:
            for x in (-29,-24.5,-20,29.5,33.5): taper(c,((x+1.6,24.5),(x+.4,26.5),(x-1.2,29)),.3,1.1,.3,hx('e0644f'),.55)
        e=w['eyes']; ir=hx(w['iris'])
        ew,eh=(21,28) if f else (18.5,23); 
        if kid: ew,eh=22,29
        if old: ew,eh=ew*.92,eh*.86
        y=10 if f or kid else 9
        if old: # shadow lines round the eyes
            for x,s in ((-13,-1),(27,1)): taper(c,((x-s*6,y+15),(x+s*3,y+18),(x+s*11,y+13)),.2,1.5,.2,sh)
            taper(c,((-14,28),(-17,33),(-14,39)),.2,1.6,.2,sh); taper(c,((28,27),(31,32),(27,38)),.2,1.6,.2,sh)
        eye(c,-13,y,ew,eh,-1,ir,e,f,'glad' if mood=='wink' else mood); eye(c,27,y,ew*.87,eh,1,ir,e,f,'calm' if mood=='wink' else mood)
        th=2.6 if f or kid else 4.6
        bc=dark(hc,.7) if not old else hx('f2eee8')
        if old: th+=1.4
        by=y-eh*.5-7+({'narrow':3,'sleepy':3,'keen':2}.get(e,0))
        brow(c,-15,by,20,-1,th,bc,mood,e); brow(c,28,by,16,1,th,bc,mood,e)
        taper(c,((10,22),(13,25.5),(8.5,26.8)),.3,2 if f else 2.6,.2,sh)
        m={'shout':'shout','hurt':'grit','out':'faint','glad':'open','wink':'open'}.get(mood,w['mouth'])
        mouth(c,m,8,36 if f or kid else 36.5,skin,sh)
        if w.get('mark')=='scar': taper(c,((-27,15),(-23,24),(-25,33)),.5,2.2,.4,sh); taper(c,((-28,25),(-24,24),(-21,25)),.3,1.6,.3,sh)
        elif w.get('mark')=='freckles':
            for x,q in ((-30,22),(-25,25),(-20,22),(27,23),(32,26),(36,22)): ell(c,x,q,1.1); c.set_source_rgba(*sh,.9); c.fill()
        elif w.get('mark')=='flower':    # painted petal between the brows
            for a in (-.7,0,.7): taper(c,((7,-13),(7+math.sin(a)*4,-18),(7+math.sin(a)*7,-13-math.cos(a)*8)),.5,3,.3,RED)
        elif w.get('mark')=='glasses':
            for x,r in ((-13,14.5),(27,12.6)): ell(c,x,y+1,r,13.4); c.set_source_rgba(.8,.93,1,.16); c.fill_preserve(); c.set_source_rgb(*INK); c.set_line_width(3.2); c.stroke_preserve(); c.set_source_rgb(*GOLD); c.set_line_width(1.5); c.stroke()
            for q in ([(1.4,y),(7.6,y-2),(14.4,y)],[(-27.4,y),(-42,y-2)]): line(c,q,3.2,INK); line(c,q,1.5,GOLD)
        elif w.get('mark')=='plaster': 
            c.translate(9,20); c.rotate(-.12); rr(c,-8,-3.2,16,6.4,3); c.set_source_rgb(*hx('f2cf9c')); c.fill_preserve(); c.set_source_rgb(*mix(sh,INK,.55)); c.set_line_width(1.2); c.stroke(); c.rectangle(-2.6,-2.4,5.2,4.8); c.set_source_rgb(*hx('fff3dc')); c.fill()
        if mood=='hurt': taper(c,((-36,-14),(-41,-4),(-36,0),(-33,-6)),.5,5,1,hx('9fd4f2'))
    P.on(on)
    b=w.get('beard')
    bc=hx('f2eee8') if old else dark(hc,.2)
    if b=='full':
        P.form([(-43,12,0),(-40,30),(-28,50),(-10,62),(8,70,0),(24,60),(38,46),(43,28),(44,10,0),(36,24),(24,30),(8,27.5),(-10,30),(-28,26)],bc,sh=(3,3),thin=.3,
          deco=lambda c:[taper(c,((x,32),(x*1.1,44),(8+(x-8)*.7,56)),.3,1.6,.3,dark(bc,.8),.8) for x in (-26,-14,-4,20,30)])
        P.on(lambda c: mouth(c,'smile' if mood=='calm' else m2(mood),8,37,skin,sh))
        for s in (-1,1): lock(P,8,29,8+s*12,26,8+s*22,37,7,bc,root=.7,shine=None)
    elif b=='long':
        locks(P,bc,((-10,42,-14,66,4,92,20),(24,42,30,64,12,88,16),(6,43,6,70,8,102,18)),root=.6,shine=None)
        for s in (-1,1): lock(P,8,30,8+s*14,26,8+s*24,48,7,bc,root=.7,shine=None)
    elif b=='tash':
        for s in (-1,1): lock(P,8,30.5,8+s*12,27,8+s*20,35,7,bc,root=.7,shine=None)
    elif b=='goat':
        lock(P,8,44,5,54,10,64,12,bc,root=.6,shine=None)
        P.on(lambda c:[taper(c,((8+s*2,31),(8+s*8,30),(8+s*12,35)),1,2.6,.3,mix(bc,INK,.3)) for s in (-1,1)])
def m2(mood): return {'shout':'shout','hurt':'grit','out':'faint','glad':'open'}.get(mood,'smile')

# ------------------------------------------------------------------ things in the hands (0,0 = grip, up = away from the hand)
def pole(P,y0,y1,w,col,x=0,bands=()):
    P.form([(x-w,y0,0),(x+w,y0,0),(x+w,y1,0),(x-w,y1,0)],col,sh=(w*.7,0),hi=(w*.5,0),thin=.3)
    for y,c in bands: P.form([(x-w-.8,y-3,0),(x+w+.8,y-3,0),(x+w+.8,y+3,0),(x-w-.8,y+3,0)],c,sh=(1.2,.5),hi=(.8,.8),thin=.3)
def dumpling(P,x,y,r,a=0):
    c,s=math.cos(a),math.sin(a); R=lambda u,v,*k:(x+(u*c-v*s)*r,y+(u*s+v*c)*r)+k
    P.form([R(-1.1,.1),R(-.85,-.35),R(0,-.72),R(.85,-.35),R(1.1,.1),R(.6,.55),R(0,.62),R(-.6,.55)],hx('fbf0dc'),sh=(1.6,1.4),hi=(.8,.8),shc=hx('dcbfa0'),
      deco=lambda ctx:[taper(ctx,(R(u,-.62+abs(u)*.35),R(u*.8,-.2),R(u*.75,.12)),.3,1.1,.2,hx('b98f72')) for u in (-.55,-.18,.18,.55)])
def hand_item(P,k,w,L):
    m,n,a=w['cols']; gold=GOLD if L>=3 else BRASS; st=STEEL; wood=hx('8a5638'); dk=hx('6a4030')
    T=lambda *q,**z: P.on(lambda c: taper(c,*q,**z))
    if k=='spear':
        pole(P,84,-118,2.1,hx('9c4632') if L else wood,bands=((-104,gold),(70,gold)))
        for x,l in ((-7,26),(0,31),(7,25)): lock(P,0,-112,x*1.3,-100,x,-112+l,9,RED,root=.4,shine=None)
        P.form([(0,-152,0),(7,-132),(6,-120),(2.6,-110,0),(-2.6,-110,0),(-6,-120),(-7,-132)],st,sh=(0,0),deco=lambda c:(path(c,[(0,-154,0),(9,-132,0),(0,-108,0)]),c.set_source_rgba(*dark(st),.8),c.fill()))
        if L>=2: P.form([(-3,-113,0),(-13,-124),(-12,-133,0),(-6,-126),(0,-121),(6,-126),(12,-133,0),(13,-124),(3,-113,0)],gold,sh=(1.2,1.2))
    elif k=='trident':
        pole(P,80,-98,2.1,hx('3b6f7a'),bands=((-88,gold),(66,gold)))
        for s in (-1,1): P.form([(0,-98,0),(s*11,-101),(s*15,-112),(s*14,-134,0),(s*9,-114),(s*5,-107),(0,-106,0)],st,sh=(1.4,1))
        P.form([(0,-146,0),(4.5,-128),(3,-98,0),(-3,-98,0),(-4.5,-128)],st,sh=(1.4,1)); P.form(E(0,-97,5,4),gold,sh=(1.4,1.4))
    elif k=='oar':
        pole(P,66,-80,2.6,wood)
        P.form([(-3,-78,0),(-11,-94),(-12,-130),(-7,-142),(0,-144),(7,-142),(12,-130),(11,-94),(3,-78,0)],wood,sh=(3,1),
          deco=lambda c:[(c.rectangle(-20,y,40,h),c.set_source_rgb(*q),c.fill()) for y,h,q in ((-126,10,a),(-113,3,PAPER))]+[taper(c,((0,-84),(.5,-110),(0,-140)),.4,1.3,.4,dk,.7)])
        P.form([(-8,62,0),(8,62,0),(8,68,0),(-8,68,0)],dk,sh=(2,1))
    elif k=='staff':
        pole(P,82,-96,2.1,dk,bands=((-92,gold),))
        P.form(lambda c:(ell(c,0,-114,16,19),c.new_sub_path(),c.save(),c.translate(0,-114),c.scale(11,14),c.arc_negative(0,0,1,0,-math.tau),c.restore()),gold,sh=(2,2))
        for s in (-1,1):
            for y in (-110,-100): P.form(lambda c,s=s,y=y:(ell(c,s*15,y+9,4.6),c.new_sub_path(),c.arc_negative(s*15,y+9,2.2,0,-math.tau)),lite(gold,.3),sh=(.8,.8),ink=.6)
        P.form([(0,-141,0),(4,-133),(0,-128),(-4,-133)],gold,sh=(1,1))
    elif k=='hammer':
        pole(P,16,-58,3,wood,bands=((-44,gold),(12,dk)))
        P.form([(-21,-74,0),(17,-74,0),(24,-70,0),(24,-54,0),(17,-50,0),(-21,-50,0),(-25,-54,0),(-25,-70,0)],hx('8591b0'),sh=(3,5),hi=(2,2),
           deco=lambda c:(c.rectangle(-6,-80,12,40),c.set_source_rgb(*gold),c.fill(),c.rectangle(2,-80,4,40),c.set_source_rgb(*dark(gold)),c.fill()))
        if L>=2: P.on(lambda c: star(c,0,-62,6,PAPER))
    elif k=='wrench':
        pole(P,14,-46,3.2,st,bands=((8,a),))
        P.form([(-4,-44,0),(-12,-52),(-12,-66),(-5,-72,0),(-4,-60,0),(4,-60,0),(5,-72,0),(12,-66),(12,-52),(4,-44,0)],st,sh=(2,2))
    elif k=='sword':
        P.form([(-3.4,-14,0),(-4.6,-60),(-1,-92,0),(4.2,-76),(4.2,-14,0)],st,sh=(3.4,0),hi=(1,0)); P.on(lambda c: taper(c,((-1,-18),(-1.2,-50),(-.4,-80)),1,1.3,.2,(1,1,1),.9))
        P.form([(-12,-15),(0,-12),(12,-15),(11,-8),(0,-6),(-11,-8)],gold,sh=(1.6,1.6)); pole(P,-8,14,2.4,a); P.form(E(0,16,4),gold,sh=(1,1))
        lock(P,0,18,6,30,2,42,6,RED,root=.5,shine=None)
    elif k=='lantern':
        P.on(lambda c: glow(c,0,38,62,GOLD,.55))
        P.on(lambda c:(line(c,[(0,0),(0,16)],3.6,INK),line(c,[(0,0),(0,16)],1.4,gold)))
        body=hx('ffd56a')
        P.form([(-10,20,0),(-17,30),(-18,42),(-11,55,0),(11,55,0),(18,42),(17,30),(10,20,0)],body,sh=(3,2),shc=hx('ee8f35'),bot=0,
           deco=lambda c:(glow(c,-1,39,17,(1,1,.9),.95),[taper(c,((x*.55,19),(x,38),(x*.6,56)),1,1.3,1,hx('c0592b'),.8) for x in (-11,0,11)]))
        for y,q in ((15,8),(53,9)): P.form([(-q,y,0),(q,y,0),(q+2,y+6,0),(-q-2,y+6,0)] if y<30 else [(-q-2,y,0),(q+2,y,0),(q,y+6,0),(-q,y+6,0)],hx('8e3b2e'),sh=(2,1))
        lock(P,0,58,3,68,0,78,7,RED,root=.5,shine=None)
    elif k=='polelamp':
        P.on(lambda c: glow(c,34,-46,60,GOLD,.55))
        P.form([(-3,16,0),(3,16,0),(4,-40),(18,-78),(35,-84,0),(34,-79,0),(22,-74),(9,-40)],wood,sh=(1.4,0))
        P.on(lambda c:(line(c,[(33,-81),(33,-66)],3.4,INK),line(c,[(33,-81),(33,-66)],1.3,gold)))
        P.form([(24,-66,0),(42,-66,0),(46,-40,0),(20,-40,0)],hx('ffd56a'),sh=(3,2),shc=hx('ee8f35'),bot=0,deco=lambda c:(glow(c,33,-51,15,(1,1,.9),.95),[taper(c,((33+x*.8,-66),(33+x,-52),(33+x*1.2,-40)),1,1.2,1,hx('8e3b2e')) for x in (-5,5)]))
        P.form([(33,-78,0),(48,-65,0),(18,-65,0)],m,sh=(2,1)); P.form([(18,-41,0),(48,-41,0),(45,-35,0),(21,-35,0)],m,sh=(2,1))
        lock(P,33,-34,35,-26,33,-16,6,RED,root=.5,shine=None)
    elif k=='lute':
        # neck first, then the pear body
        P.form([(-3,-10,0),(-3,-64,0),(3.4,-64,0),(4,-10,0)],dk,sh=(2,0),deco=lambda c:[(c.rectangle(-9,y,18,1.6),c.set_source_rgb(*gold),c.fill()) for y in (-22,-30,-38,-46,-54)])
        P.form([(-3.6,-62,0),(-4,-74),(2,-84),(11,-84),(12,-78,0),(6,-76),(4,-62,0)],dk,sh=(1.4,1.4))
        for y in (-66,-72): P.on(lambda c,y=y:(line(c,[(-9,y),(9,y-1)],4,INK),line(c,[(-9,y),(9,y-1)],1.8,PAPER)))
        P.form([(0,-16),(9,-10),(20,10),(21,26),(12,38),(0,41),(-12,38),(-21,26),(-20,10),(-9,-10)],hx('c8763c') if L<3 else hx('a8442e'),sh=(4,3),hi=(2,2),
           deco=lambda c:(line(c,[(0,-11),(15,12),(16,25),(0,36),(-16,25),(-15,12)],1.3,gold,.9,True),[(path(c,E(x,8,2.2,4.6,q)),c.set_source_rgb(*INK),c.fill()) for x,q in ((-9,.2),(9,-.2))],
              [c.rectangle(-7,25,14,3.6),c.set_source_rgb(*dk),c.fill()],[line(c,[(x*.6,-40),(x,26)],.7,PAPER,.95) for x in (-4,-1.3,1.3,4)]))
        P.on(lambda c:[line(c,[(x*.55,-62),(x*.9,4)],.7,PAPER,.9) for x in (-4,-1.3,1.3,4)])
    elif k=='wok':
        pole(P,10,-20,2.8,wood)
        dumpling(P,-13,-60,9,-.4); dumpling(P,10,-66,8,.5); dumpling(P,-4,-80,8,.1)
        P.form([(-32,-40,0),(-24,-24),(-8,-16),(8,-16),(24,-24),(32,-40,0),(16,-35),(-16,-35)],hx('545d7c'),sh=(4,4),hi=(2,2))
        P.form(E(0,-40,32,6),hx('7b86a8'),sh=None,hi=None,ink=0,deco=lambda c:(path(c,E(0,-38.6,28,4.4)),c.set_source_rgb(*hx('39405c')),c.fill()))
        P.on(lambda c:[taper(c,((x,-48),(x+7,-56),(x-5,-64),(x+2,-74)),.5,3,.4,(1,1,1),.5) for x in (-22,22)])
    elif k=='ladle':
        pole(P,10,-44,2,st); P.form([(-3,-46,0),(-13,-46,0),(-11,-56),(0,-61),(11,-56),(13,-46,0)],st,sh=(2.4,2))
    elif k=='steamer':
        for y in (-4,-20):
            P.form([(-25,y-14,0),(25,y-14,0),(25,y,0),(0,y+3),(-25,y,0)],hx('dfb070'),sh=(5,0),hi=(2,0),deco=lambda c,y=y:(c.rectangle(-30,y-5,60,3),c.set_source_rgb(*hx('a8683c')),c.fill(),[line(c,[(x,y-14),(x,y-5)],.8,hx('a8683c')) for x in range(-20,24,8)]))
        P.form(E(0,-34,25,6),hx('f0cf96'),sh=None,hi=None,ink=1); 
        for x,y in ((-12,-38),(12,-38),(0,-43)): P.form([(x-9,y+3),(x-7,y-6),(x,y-10,0),(x+7,y-6),(x+9,y+3),(x,y+6)],hx('fdf3e2'),sh=(2,2),hi=None,shc=hx('dcc0a6'))
        P.on(lambda c:[taper(c,((x,-54),(x+8,-64),(x-6,-74),(x+2,-86)),.5,3.4,.4,(1,1,1),.55) for x in (-8,9)])
    elif k=='scroll':
        P.form([(-22,-16,0),(22,-20,0),(22,12,0),(-22,16,0)],PAPER,sh=(2,2),deco=lambda c:[line(c,[(x,-12+abs(i)),(x,-12+l)],1.6,hx('6d4b46'),.8) for i,(x,l) in enumerate(((-14,20),(-8,15),(-2,20),(4,12),(10,19)))]+[(c.rectangle(12,2,6,6),c.set_source_rgb(*RED),c.fill())])
        for x,y in ((-23,0),(23,-4)): pole(P,y-20,y+20,3.4,a,x=x,bands=((y-20,gold),(y+20,gold)))
    elif k=='book':
        P.form([(-17,-22,0),(14,-25,0),(17,-2,0),(-14,2,0)],m,sh=(2,2),deco=lambda c:(line(c,[(-11,-22),(-8,1)],1.2,gold),star(c,4,-12,6,gold)))
        P.form([(-14,2,0),(17,-2,0),(17,3,0),(-13,7,0)],PAPER,sh=None,hi=None)
    elif k=='umbrella':
        pole(P,20,-142,1.9,hx('b98552'))
        V=lambda q:[(p[0],p[1]-60)+tuple(p[2:]) for p in q]
        R=70
        def deco(c):
            c.translate(0,-60)
            for i,x in enumerate((-62,-36,-10,16,42,66)):
                taper(c,((0,-112),(x*.75,-104),(x,-66)),.7,1.2,1.4,dark(dark(a)),.55)
            line(c,[(-66,-73),(-34,-82),(0,-85),(34,-82),(66,-73)],3,PAPER,.9)
            line(c,[(-50,-87),(-26,-94),(0,-96),(26,-94),(50,-87)],1.2,gold,.9)
            if L>=1:
                for x,y in ((-34,-90),(30,-92),(2,-104)):
                    for t in range(5): ell(c,x+3.4*math.cos(t*1.257-1.57),y+3.0*math.sin(t*1.257-1.57),2.3); c.set_source_rgb(*PAPER); c.fill()
                    ell(c,x,y,1.5); c.set_source_rgb(*GOLD); c.fill()
        P.form(V([(0,-115),(34,-106),(60,-86),(72,-62,0),(60,-68),(47,-63,0),(34,-69),(18,-64.5,0),(3,-70),(-12,-64.5,0),(-27,-69),(-42,-63,0),(-57,-68),(-72,-62,0),(-60,-86),(-34,-106)]),a,sh=(6,3),hi=(3,2.4),deco=deco,bot=.35)
        P.form(V([(-3,-124,0),(3,-124,0),(5,-113,0),(-5,-113,0)]),gold,sh=(1.4,1))
    elif k=='abacus':
        P.form([(-27,-18,0),(27,-18,0),(27,18,0),(-27,18,0)],hx('7b4a30'),sh=(2,2),deco=lambda c:(c.rectangle(-22.5,-13.5,45,27),c.set_source_rgb(*hx('f0dcb4')),c.fill(),[line(c,[(x,-14),(x,14)],1.1,dk) for x in (-18,-9,0,9,18)],
            [(path(c,E(x,y,3.9,2.5)),c.set_source_rgb(*(RED if j==0 else JADE if L>1 else hx('c98a3c'))),c.fill_preserve(),c.set_source_rgb(*INK),c.set_line_width(.9),c.stroke()) for i,x in enumerate((-18,-9,0,9,18)) for j,y in enumerate((-10.5+(i%2)*2.5,2+((i*7)%3)*1.6,7+(i%2),11.2))],
            c.rectangle(-23,-5.5,46,2.6),c.set_source_rgb(*hx('7b4a30')),c.fill()))
        for x in (-27,27):
            for y in (-18,18): P.form(E(x,y,3.6),gold,sh=(1,1),hi=None)
    elif k=='fan':
        def F(r,t): return (r*math.sin(t),-r*math.cos(t))
        P.form([F(16,-1.05)+(.12,),F(44,-1.05)+(0,)]+[F(47,-1.05+.3*i) for i in range(1,7)]+[F(44,1.05)+(0,),F(16,1.05)+(0,),F(15,.3),F(15,-.3)],n if L<2 else lite(a,.7),sh=(3,3),
           deco=lambda c:(line(c,[F(40,-1.1+.22*i) for i in range(11)],3,a),[line(c,[F(15,-1.05+.21*i),F(48,-1.05+.21*i)],.8,dk,.5) for i in range(1,10)],[star(c,*F(29,t),5,gold) for t in (-.5,.1,.65)]))
        for i in range(7): P.on(lambda c,i=i:(line(c,[(0,0),F(17,-1.05+.35*i)],3 if i in(0,6) else 2,dk)))
    elif k=='telescope':
        for y0,y1,q in ((8,-16,5),(-16,-36,6.4),(-36,-56,8)): P.form([(-q,y0,0),(q,y0,0),(q+.6,y1,0),(-q-.6,y1,0)],gold if q!=6.4 else hx('7c3c34'),sh=(q*.8,0),hi=(q*.3,0))
        P.form(E(0,-57,9.6,3.6),hx('9fd4f2'),sh=None,hi=None)
    elif k=='brush':
        pole(P,66,-62,2.4,hx('b98552'),bands=((-58,gold),(60,gold)))
        P.form([(0,-106,0),(8,-86),(8.5,-70),(4,-62,0),(-4,-62,0),(-8.5,-70),(-8,-86)],PAPER,sh=(3,1),deco=lambda c:(path(c,[(-14,-86),(-4,-82),(5,-87),(14,-83),(10,-110,0),(-10,-110,0)]),c.set_source_rgb(*hx('34305a')),c.fill()))
    elif k=='gourd':
        P.form([(0,0),(5,6),(7,13),(5,19),(13,27),(15,38),(8,48),(0,50),(-8,48),(-15,38),(-13,27),(-5,19),(-7,13),(-5,6)],hx('dd9a45'),sh=(3,3),hi=(2,2))
        P.form([(-6,17),(6,17),(6,22),(-6,22)],RED,sh=(1,1),hi=None); P.form([(-2.6,-5,0),(2.6,-5,0),(3,2,0),(-3,2,0)],dk,sh=(1,0),hi=None); lock(P,4,21,14,30,12,42,5,RED,root=.5,shine=None)
    elif k=='orb':
        P.on(lambda c: glow(c,0,-34,46,hx('8fd0ff'),.6))
        P.form(E(0,-34,15),hx('5f8fe8'),sh=(3,3),hi=(2,2),deco=lambda c:(glow(c,-4,-39,12,(1,1,1),.8),[star(c,x,y,q,(1,1,1)) for x,y,q in ((4,-30,4),(-5,-28,2.6),(5,-41,2.6))]))
        for r in (.45,-.6): P.on(lambda c,r=r:(c.translate(0,-34),c.rotate(r),c.scale(1,.3),c.new_path(),c.arc(0,0,23,0,math.tau),c.restore(),c.save(),c.set_source_rgb(*INK),c.set_line_width(4),c.stroke_preserve(),c.set_source_rgb(*gold),c.set_line_width(1.8),c.stroke()))
    elif k=='basket':
        for x,y,c2 in ((-10,-4,JADE),(0,-9,hx('7cc46a')),(10,-4,JADE),(-4,-4,hx('e98aa0')),(6,-7,GOLD)): P.form([(x,y-10,0),(x+6,y-2),(x,y+8),(x-6,y-2)],c2,sh=(1.5,1.5))
        P.form([(-19,0,0),(19,0,0),(14,22),(0,25),(-14,22)],hx('c99555'),sh=(4,3),deco=lambda c:[line(c,[(-20,y),(20,y)],1.1,dk,.6) for y in (5,11,17)]+[line(c,[(x,0),(x*.7,25)],1.1,dk,.6) for x in (-14,-7,0,7,14)])
    elif k=='drum':
        P.form(E(0,-2,20,20),a,sh=(3,3)); P.form(E(-1,-3,15.5,15.5),PAPER,sh=(2,2),deco=lambda c: star(c,-1,-3,9,RED,.85,.5,8))
        for t in range(8): P.form(E(18*math.cos(t*.785),-2+18*math.sin(t*.785),1.7),gold,sh=None,hi=None,ink=0)
    elif k=='parcel':
        P.form([(-18,-16,0),(16,-19,0),(19,10,0),(-15,14,0)],hx('d8a565'),sh=(3,3),deco=lambda c:(line(c,[(-1,-20),(3,14)],3.2,RED),line(c,[(-18,-1),(19,-5)],3.2,RED)))
        ribbon(P,1,-18,RED,.55,0)
    elif k=='shield':
        P.form([(0,-34),(22,-27),(26,0),(18,24),(0,38,0),(-18,24),(-26,0),(-22,-27)],m,sh=(5,4),hi=(2.4,2.4),deco=lambda c:(line(c,[(0,-28),(17,-22),(20,0),(14,20),(0,31),(-14,20),(-20,0),(-17,-22)],2,gold,1,True)))
        P.form(E(0,-1,9),gold,sh=(2,2)); P.on(lambda c: star(c,0,-1,6,PAPER))
    elif k=='scissors':
        for s in (-1,1):
            P.form([(0,-14,0),(s*5,-40),(s*7,-72,0),(s*-1,-40),(s*-3,-14,0)],st,sh=(1.5,.5))
            P.form(lambda c,s=s:(ell(c,s*9,4,8,10,s*.2),c.new_sub_path(),c.arc_negative(s*9,4,4.4,0,-math.tau)),a,sh=(1.6,1.6))
        P.form(E(0,-16,3),gold,sh=None)
    elif k=='flute':
        pole(P,20,-46,2.3,JADE,bands=((-30,gold),(6,gold))); lock(P,0,20,5,32,1,44,6,RED,root=.5,shine=None)
HOLD={ # thing: shape of the arm, how far it leans outwards (0 = upright)
 'spear':('pole',8),'trident':('pole',8),'oar':('pole',8),'staff':('pole',8),'brush':('pole',8),'hammer':('down',36),'wrench':('bent',24),'sword':('down',150),'lantern':('bent',0),'polelamp':('bent',0),
 'lute':('strum',52),'wok':('bent',20),'ladle':('bent',20),'steamer':('bent',0),'scroll':('bent',6),'book':('bent',4),'umbrella':('high',-7),'abacus':('bent',8),'fan':('bent',14),'telescope':('bent',40),
 'gourd':('down',0),'orb':('bent',0),'basket':('bent',0),'drum':('bent',0),'parcel':('bent',4),'shield':('bent',0),'scissors':('bent',24),'flute':('bent',36)}

# ------------------------------------------------------------------ bodies (figure coordinates: feet at 0,0, chin at -142)
HC=(1,-191)                                    # middle of the head
SH={-1:(-21,-131),1:(20,-131)}                 # shoulders: -1 = near arm (left in the picture), 1 = far arm
ARM={'pole':(44,26),'down':(13,-3),'rest':(15,4),'bent':(17,80),'up':(38,168),'hip':(46,-40),'strum':(24,-66),'high':(14,128),'lift':(66,142),'out':(40,62)}
def S2(x,y,b): return ((x-1)*b+1,y)
def belly(b): return b*1.14 if b>1.2 else b       # the stout ones widen most at the waist
def trunk(P,col,b,y1=-82,deco=None,w=19,hw=21):
    P.form([S2(-8,-149,b)+(0,),S2(-20,-142,b),S2(-24.5,-129,b),S2(-w-.5,-106,belly(b)),S2(-hw,y1,belly(b))+(0,),(1,y1+3),S2(hw+1,y1,belly(b))+(0,),S2(w+1,-106,belly(b)),S2(23.5,-129,b),S2(19,-142,b),S2(8,-149,b)+(0,)],col,sh=(5,2),hi=(2,2),deco=deco)
def skirt(P,col,b,y0,y1,w0,w1,n=4,trim=(),cx=1,deco=None,fold=.75,open_=None,ph=0):
    """cloth falling from y0 to y1; trim: [(distance from the hem, width, colour)]"""
    w0*=belly(b)/b
    H=[]
    for i in range(1,2*n):
        t=i/(2*n); H.append((cx-w1*b+2*w1*b*t, y1+math.sin(t*math.pi)*3.4+(1.5 if (i+ph)%2 else -1.5)))
    p=[(cx-w0*b,y0,0),(cx-(w0*.52+w1*.48)*b,(y0+y1)/2),(cx-w1*b,y1-1.5,0)]+H+[(cx+w1*b,y1-1.5,0),(cx+(w0*.5+w1*.5)*b,(y0+y1)/2),(cx+w0*b,y0,0)]
    def d(c):
        if deco: deco(c)
        for o,tw,tc in trim: line(c,[(cx-w1*b-6,y1-o-3)]+[(x,y-o) for x,y in H]+[(cx+w1*b+6,y1-o-3)],tw,tc)
        for i in range(1,2*n,2):
            x,y=H[i-1]; k=cx+(x-cx)*w0/w1*.8
            taper(c,((x,y+2),(x*.96+k*.04,y-(y1-y0)*.35),(k,y0+(y1-y0)*(.25+.12*(i%4)))),3.2 if i%4==1 else 2.2,1.9,.2,dark(dark(col)),fold)
    P.form(p,col,sh=(5,1),hi=(2.2,.6),deco=d,bot=.35)
def band(P,b,y,h,col,w=20,deco=None,drop=2):
    b=belly(b)
    P.form([S2(-w,y,b)+(0,),(1,y+drop),S2(w+1,y,b)+(0,),S2(w+1,y+h,b)+(0,),(1,y+h+drop+.6),S2(-w,y+h,b)+(0,)],col,sh=(3,1.6),hi=(1,1.2),deco=deco)
def cross(P,b,inner,edge,gold=None,low=-106,skin=None,throat=None):
    """crossed collar, the wearer's left side over the right: the letter y"""
    P.form([S2(-9,-150,b)+(0,),(2,-124,0),S2(11,-150,b)+(0,)],inner,sh=(0,3),hi=None,ink=0)
    if throat: P.form([(-6,-152,0),(2.5,-133,0),(10,-152,0)],throat[0],sh=(0,6),shc=throat[1],hi=None,ink=0,thin=.2)
    if skin: P.form([(-5,-150,0),(2.5,-134,0),(9,-150,0)],skin[0],sh=(0,6),shc=skin[1],hi=None,ink=0,thin=.2)
    A=[S2(-14,-147,b)+(0,),S2(-7.5,-150,b)+(0,),(5,-126,0),(1,-121,0)]
    B=[S2(8,-150,b)+(0,),S2(14.5,-146.5,b)+(0,),(6,-125),S2(-14,low+4,b)+(0,),S2(-18.5,low-1,b)+(0,),(0,-128)]
    for q in (A,B): P.form(q,edge,sh=(1.6,1.2),hi=(.8,.8),ink=0)
    if gold: P.on(lambda c:(line(c,[S2(13,-145,b),(4.5,-124),S2(-15.5,low+1.5,b)],1.1,gold,.95)))
def bow(P,x,y,col,l=30,k=1):
    for q,h in ((-3,l),(4,l*.78)):
        P.form([(x-2,y,0),(x+q-4*k,y+h*.5),(x+q*1.5-4*k,y+h,0),(x+q*1.5+4*k,y+h-2.5,0),(x+q+4*k,y+h*.5),(x+3,y,0)],col,sh=(2,1),hi=(.8,.8))
    P.form([(x-5.4,y-3),(x,y-5),(x+5.6,y-3),(x+5,y+4),(x,y+5),(x-5,y+4)],lite(col,.1),sh=(1.4,1.4),hi=(.8,.8))
def buttons(P,pts,c,r=2.1):
    for x,y in pts: P.form(E(x,y,r),c,sh=(.8,.8),hi=(.6,.6),ink=0,thin=.34)
def pouch(P,x,y,c,k=1):
    P.form([(x-7*k,y-6*k,0),(x+7*k,y-6*k,0),(x+8*k,y+5*k),(x,y+9*k),(x-8*k,y+5*k)],c,sh=(2,2)); P.form([(x-8*k,y-7*k,0),(x+8*k,y-7*k,0),(x+6*k,y+1*k),(x,y+3*k),(x-6*k,y+1*k)],lite(c,.12),sh=(1,1)); P.on(lambda q:(ell(q,x,y+1*k,1.7),q.set_source_rgb(*GOLD),q.fill()))
def waves(c,x0,x1,y,col,a=.9,r=7):
    x=x0; i=0
    while x<x1:
        for q in (1,.62,.28): c.new_path(); c.arc(x,y,r*q,math.pi,0); c.set_source_rgba(*col,a); c.set_line_width(1.1); c.stroke()
        x+=r*1.75
def clasp(P,x,y,L,c=None):
    """the jewel that every better rank wears"""
    if L<1 or y is None: return
    g=(None,STEEL,GOLD,GOLD,GOLD)[L]; r=(0,3.2,3.8,4.2,4.8)[L]
    if L>=3:
        for i in range(6 if L<4 else 8): t=i*math.tau/(6 if L<4 else 8); P.form(E(x+math.cos(t)*r*.95,y+math.sin(t)*r*.95,r*.5),g,sh=(.6,.6),hi=None,ink=.7)
    P.form(E(x,y,r),g,sh=(1.2,1.2),hi=(.8,.8)); P.form(E(x,y,r*.62),(None,JADE,hx('4b8fe0'),hx('b07cf0'),RED)[L],sh=(1,1),hi=(.6,.6),ink=0)
def body(P,w):
    o=w['outfit']; m,n,a=w['cols']; L=w['level']; b=w['b']; skin=SKIN[w['skin']]; lea=hx('7b4a34')
    t=(None,n,n,GOLD,GOLD)[L]; g=GOLD if L>=2 else None        # trim and gold line
    hem=[] if L==0 else [(4,3.4,t)] if L==1 else [(4.5,5,t if L<3 else dark(m,.8)),(8.2,1.3,GOLD)] if L<4 else [(6,9,dark(m,.9)),(11.6,1.6,GOLD),(1.6,1.8,GOLD)]
    def pat(y): return (lambda c: waves(c,-60,60,y,GOLD,.95,5.6)) if L>=4 else None
    if o=='robe':            # musician, scholar: long, wide sleeves, high sash
        if L>=2: skirt(P,n,b,-104,-6,17,33,5,[(3,2,t)])
        skirt(P,m,b,-106,-14 if L>=2 else -8,18,35 if L>=2 else 32,4,hem,deco=(lambda c: waves(c,-70,70,-20,GOLD,.95,5.6)) if L>=4 else None)
        if L>=3: P.form([(-5,-100,0),(9,-100,0),(13,-24,0),(2,-18),(-10,-24,0)],a,sh=(3,1),deco=lambda c:(line(c,[(-7,-27),(2,-22),(11,-27)],1.6,GOLD),[star(c,2,y,5,GOLD) for y in (-44,-62)]))
        trunk(P,m,b,-100); cross(P,b,n,a if L<3 else dark(m,.7),g,throat=skin)
        band(P,b,-112,13,a,20,lambda c: line(c,[(-24,-104),(1,-102),(26,-104)],1.6,g or dark(a))); bow(P,9,-100,lite(a,.2) if L<2 else GOLD,34,.8)
    elif o=='gown':          # bookkeeper: straight gown with a short waistcoat
        skirt(P,m,b,-108,-12,20,27,3,hem,fold=.5); trunk(P,m,b,-100)
        P.form([S2(-9,-149,b)+(0,),S2(-19.5,-143,b),S2(-23,-128,b)+(0,),S2(-20,-108,b),S2(-22,-92,b)+(0,),(1,-88.5),S2(23,-92,b)+(0,),S2(21,-108,b),S2(23,-128,b)+(0,),S2(19,-143,b),S2(9,-149,b)+(0,)],a,sh=(4,2),
           deco=lambda c:(line(c,[S2(-24,-95,b),(1,-91.5),S2(25,-95,b)],2.2,g or lite(a,.3)),line(c,[(3,-150),(3,-88)],1.2,dark(dark(a)))))
        for y in (-134,-122,-110,-98): P.on(lambda c,y=y:(line(c,[(-4,y),(10,y)],2,g or PAPER),ell(c,3,y,2.1),c.set_source_rgb(*(g or PAPER)),c.fill()))
        P.form([(-10,-151,0),(12,-151,0),(11,-143,0),(2,-141),(-9,-143,0)],lite(a,.15),sh=(1,1)); 
    elif o=='apron':         # lamp maker, smith: short jacket, leather apron
        skirt(P,m,b,-102,-66,20,25,3,hem[:1]); trunk(P,m,b,-98); cross(P,b,n,n if L else lite(m,.25),g,throat=skin)
        P.form([(-11,-128,0),(14,-128,0),(16,-104),(22*b,-92),(24*b,-50,0),(2,-44),(-21*b,-50,0),(-19*b,-92),(-13,-104)],lea,sh=(4,2),hi=(2,1.4),deco=lambda c:(line(c,[(-8,-125),(11,-125),(13,-103),(20*b,-90),(21*b,-53),(2,-47.5),(-18*b,-53),(-16*b,-90),(-10,-103),(-8,-125)],1,lite(lea,.45),.8)))
        P.on(lambda c:(line(c,[(-10,-128),S2(-15,-146,b)],3.4,dark(lea)),line(c,[(13,-128),S2(16,-146,b)],3.4,dark(lea))))
        P.form([(-9,-82,0),(13,-82,0),(13,-64),(2,-61),(-9,-64)],lite(lea,.12),sh=(2,2)); 
        P.on(lambda c:(line(c,[(-3,-82),(-4,-93)],3.6,INK),line(c,[(-3,-82),(-4,-93)],1.8,STEEL),line(c,[(6,-82),(8,-91)],3.8,INK),line(c,[(6,-82),(8,-91)],2,RED)))
        band(P,b,-106,7,a,21)
    elif o=='cook':
        skirt(P,m,b,-102,-72,20,24,3,hem[:1]); trunk(P,m,b,-98); cross(P,b,n,a,g,throat=skin)
        skirt(P,a,b*.86,-103,-42,20,25,3,[(4,2,PAPER)] if L else [],cx=2); band(P,b,-108,8,lite(a,.22),21); bow(P,-13,-102,lite(a,.22),20,.7)
        P.form([(-14,-147,0),(1,-137),(16,-147,0),(13,-138),(3,-129,0),(-11,-138)],RED if a!=RED else JADE,sh=(2,1.6))
    elif o=='coat':          # smuggler: open long coat
        skirt(P,dark(m,.5),b,-104,-26,18,34,4); trunk(P,n,b,-80)
        P.form([(-17*b,-82,0),(18*b,-82,0),(15,-60),(2,-56),(-13,-60)],hx('4b4668'),sh=None,hi=None,ink=0)
        cross(P,b,skin[0],lite(n,.3),None,skin=skin)
        band(P,b,-101,8,lea,20,lambda c:(c.rectangle(-3,-104,10,14),c.set_source_rgb(*GOLD),c.fill()))
        tr=[(4,2.4,t)] if L else []
        for s in (-1,1):
            X=lambda x: 1+s*x*b
            P.form([(X(8),-150,0),(X(20),-143),(X(25),-128),(X(22),-104),(X(29),-70),(X(36),-25,0),(X(25),-20),(X(16),-25,0),(X(13),-80),(X(9),-112),(X(12),-132,0)],m,sh=(3,2),deco=lambda c,X=X:(
                line(c,[(X(12),-132),(X(9.5),-112),(X(13.5),-80),(X(17),-24)],3.4,t or lite(m,.2)),line(c,[(X(15),-27),(X(25),-24),(X(38),-28)],3.4,t or lite(m,.2)),taper(c,((X(28),-24),(X(23),-60),(X(19),-90)),2.6,2,.2,dark(dark(m)),.8),
                g and L>=3 and waves(c,-50,50,-32,GOLD,.9,4.6)))
            P.form([(X(6),-152,0),(X(14),-149),(X(19),-138,0),(X(12),-128,0),(X(7),-140)],a if L<3 else dark(m,.8),sh=(1.6,1.4))
        buttons(P,[(1-13*b,-92),(1-12*b,-106),(1+13*b,-92),(1+12*b,-106)],GOLD if L else STEEL)
    elif o=='monk':
        skirt(P,m,b,-106,-22,18,29,4,hem); trunk(P,m,b,-100); cross(P,b,n,lite(m,.3),None,throat=skin)
        def quilt(c):
            q=g or lite(a,.45)
            for i,x in enumerate(range(-34,46,12)):
                if i%2: c.new_path(); c.move_to(x-7,-160); c.line_to(x+5,-160); c.line_to(x+13,-20); c.line_to(x+1,-20); c.close_path(); c.set_source_rgba(*lite(a,.3),.5); c.fill()
                line(c,[(x-7,-160),(x+1,-20)],1.1,q,.85)
                for y in range(-150+(i%2)*15,-30,30): line(c,[(x-7+(y+160)*.057,y),(x+5+(y+160)*.057,y-1.4)],1.1,q,.85)
            line(c,[S2(11,-149,b),(-2,-122),S2(-19,-103,b)],3,q)
        P.form([S2(10,-149,b)+(0,),S2(20,-142,b),S2(24,-128,b),S2(23,-100,b),(29*b,-52,0),(10,-45),(-12,-52,0),(-20*b,-92),S2(-19,-108,b)+(0,),(-4,-124)],a,sh=(4,2),deco=quilt)
        P.form(E(11,-124,5),GOLD if L else lea,sh=(1,1))
        for i in range(11):
            u=i/10*math.pi; P.form(E(1-15*math.cos(u),-143+24*math.sin(u),3.3),hx('8a4a30') if i!=5 else (JADE if L<3 else GOLD),sh=(1,1),hi=(.7,.7),ink=.5,thin=.3)
    elif o=='overalls':      # tinker
        trunk(P,n,b,-84); P.form([(-12,-150,0),(0,-138,0),(14,-150,0),(17,-141,0),(8,-131,0),(1,-138,0),(-7,-131,0),(-15,-141,0)],lite(n,.3),sh=(1,1))
        P.form([(-12,-127,0),(15,-127,0),(17,-108),S2(22,-102,b)+(0,),S2(24,-72,b)+(0,),(2,-66),S2(-23,-72,b)+(0,),S2(-21,-102,b)+(0,),(-13,-108)],m,sh=(4,2),hi=(2,1.5),deco=lambda c:(line(c,[(-9.5,-124.5),(12.5,-124.5),(14.5,-106)],1,g or lite(m,.5),.8),line(c,[(2,-88),(2,-60)],1.3,dark(dark(m)))))
        for x0,x1 in ((-10,-15),(13,16)): P.form([(x0-3,-124,0),(x1-3,-147,0),(x1+3,-147,0),(x0+3,-124,0)],m,sh=(1,0),hi=None)
        buttons(P,[(-10,-123.5),(13,-123.5)],GOLD,2.6); P.form([(-5,-118,0),(9,-118,0),(9,-107),(2,-104.5),(-5,-107)],lite(m,.14),sh=(1.5,1.5))
        P.on(lambda c:(line(c,[(5,-118),(6,-125)],3,INK),line(c,[(5,-118),(6,-125)],1.4,a)))
        band(P,b,-98,8,lea,22.5,lambda c:(c.rectangle(-3,-102,10,14),c.set_source_rgb(*GOLD),c.fill())); pouch(P,-17*b,-84,lea,.95); pouch(P,18*b,-84,lite(lea,.1),.85)
    elif o=='armour':        # harbour guard: lamellar over a short robe
        skirt(P,a,b,-102,-46,20,31,4,[(4,2.6,t or PAPER)]); trunk(P,m,b,-96)
        met=hx('8fa0c4') if L<2 else hx('6f8fd8') if L==2 else hx('8f78d8') if L==3 else hx('efc35e'); edge=lea if L<2 else GOLD
        def rows(y0,y1,h=8.4,ww=7):
            def d(c):
                y=y0;i=0
                while y<y1:
                    for j in range(-8,9):
                        x=1+j*ww+(i%2)*ww/2; c.new_path(); c.move_to(x-ww/2,y); c.line_to(x-ww/2,y+h*.55); c.curve_to(x-ww/2,y+h,x+ww/2,y+h,x+ww/2,y+h*.55); c.line_to(x+ww/2,y)
                        c.set_source_rgb(*dark(dark(met),.75)); c.set_line_width(1); c.stroke()
                        line(c,[(x-ww/2+1.6,y+1),(x-ww/2+1.6,y+h*.5)],.9,lite(met,.7),.7)
                    y+=h*.8;i+=1
            return d
        for s in (-1,1): P.form([(1+s*3*b,-98,0),(1+s*21*b,-99,0),(1+s*31*b,-60,0),(1+s*18*b,-54),(1+s*6*b,-58,0)],met,sh=(3,2),deco=lambda c,s=s:(rows(-98,-52)(c),line(c,[(1+s*5*b,-59.5),(1+s*18*b,-56),(1+s*33*b,-62)],3,edge)))
        P.form([S2(-11,-147,b)+(0,),S2(-18,-138,b),S2(-22,-124,b),S2(-20.5,-97,b)+(0,),(1,-93),S2(21.5,-97,b)+(0,),S2(22,-124,b),S2(17,-138,b),S2(11,-147,b)+(0,),(1,-139)],met,sh=(5,2),hi=(2,2),deco=rows(-146,-90))
        P.form(E(2,-121,10.5),edge,sh=(2,2)); P.form(E(2,-121,7.4),lite(met,.35) if L<4 else hx('3566c0'),sh=(2.4,2.4),ink=0,deco=lambda c:L>=2 and star(c,2,-121,7,GOLD if L>3 else PAPER,1,.3))
        band(P,b,-102,8,a,21.5); bow(P,-12,-96,a,24,.7)
        P.form([S2(-13,-150,b)+(0,),(1,-138),S2(14,-150,b)+(0,),S2(13,-142,b),(1,-131.5),S2(-12,-142,b)],RED if a!=RED else PAPER,sh=(2,1.4))
    elif o=='sailor':
        trunk(P,PAPER,b,-84,lambda c:[line(c,[(-40,y),(1,y+2),(40,y)],3,m if m!=PAPER else BLUE) for y in range(-140,-80,8)])
        band(P,b,-92,8,lea,21.5,lambda c:(c.rectangle(-3,-95,10,14),c.set_source_rgb(*GOLD),c.fill()))
        for s in (-1,1):
            X=lambda x:1+s*x*b
            P.form([(X(7),-150,0),(X(20),-143),(X(25),-128),(X(22),-108),(X(25),-88,0),(X(14),-85),(X(7),-90,0),(X(5),-112),(X(9),-130,0)],m,sh=(3,2),deco=lambda c,X=X:(line(c,[(X(9),-132),(X(5.6),-112),(X(7.5),-89),(X(14),-87.5),(X(27),-91)],2.4,g or lite(m,.4))))
        buttons(P,[(1+s*11*b,y) for s in (-1,1) for y in (-118,-107,-96)],GOLD,2.3)
        P.form([S2(-15,-149,b)+(0,),(1,-139,0),S2(16,-149,b)+(0,),S2(22,-138,b)+(0,),S2(12,-129,b)+(0,),(2,-124,0),S2(-11,-129,b)+(0,),S2(-21,-138,b)+(0,)],lite(m,.16),sh=(1.6,1.4),deco=lambda c:line(c,[S2(-19,-138,b),S2(-11,-131,b),(2,-127),S2(12,-131,b),S2(20,-138,b)],1.3,PAPER))
        P.form([(-3,-130,0),(7,-130,0),(12,-113,0),(4,-117),(-3,-112,0)],a,sh=(2,1)); P.form(E(2,-129,5,4),lite(a,.12),sh=(1,1))
    elif o=='diver':         # sleeveless suit, brass collar, weights
        trunk(P,m,b,-80,lambda c:[line(c,[S2(x,-150,b),S2(x*.8,-110,b),S2(x,-80,b)],1.6,n,.9) for x in (-14,16)])
        P.form([S2(-21,-96,b)+(0,),S2(22,-96,b)+(0,),S2(25,-66,b)+(0,),(14,-62),(2,-70,0),(-10,-62),S2(-24,-66,b)+(0,)],dark(m,.45),sh=(3,2),deco=lambda c: line(c,[S2(-26,-69,b),(-10,-65),(2,-73),(14,-65),S2(27,-69,b)],2.4,n))
        P.on(lambda c:(line(c,[S2(-19,-140,b),S2(19,-100,b)],5,INK),line(c,[S2(-19,-140,b),S2(19,-100,b)],2.8,hx('d9b27a'))))
        band(P,b,-100,7,hx('d9b27a'),21.5); 
        for x in (-15,-5,7,17): P.form([(x*b-3.6,-101,0),(x*b+3.6,-101,0),(x*b+3.6,-89,0),(x*b-3.6,-89,0)],hx('7d88a8'),sh=(1.4,1.4))
        P.form([S2(-19,-147,b),(1,-139),S2(20,-147,b),S2(21,-137,b),(1,-127),S2(-20,-137,b)],BRASS if L<3 else GOLD,sh=(3,2.4),hi=(1.6,1.6),deco=lambda c:[(ell(c,x,y,1.5),c.set_source_rgb(*dark(dark(BRASS))),c.fill()) for x,y in ((-16*b,-139),(-8,-133.5),(2,-131.5),(12,-133.5),(18*b,-139))])
    elif o=='dancer':
        skirt(P,lite(n,.1),b,-94,-12,18,38,5,[(3,2,t or a)]); skirt(P,m,b,-96,-34,18.5,35,5,hem or [(3,2,n)],ph=1,deco=pat(-40))
        trunk(P,skin[0],b*.92,-90,w=16,hw=19)
        P.form([S2(-17,-144,b)+(0,),S2(-23,-129,b),S2(-18.5,-112,b)+(0,),(1,-108),S2(19.5,-112,b)+(0,),S2(23,-129,b),S2(17,-144,b)+(0,),(1,-133)],m,sh=(4,2),deco=lambda c:(line(c,[S2(-21,-114.5,b),(1,-110.5),S2(22,-114.5,b)],2.4,g or n),line(c,[S2(-17,-143,b),(1,-131.5),S2(17,-143,b)],2.4,g or n)))
        band(P,b,-99,8,a,19.5); 
        for x in (-14,-7,0,7,14): P.form([(x+1,-88,0),(x+3.4,-82),(x+1,-78,0),(x-1.4,-82)],GOLD,sh=None,hi=None,ink=.5)
        bow(P,15*b,-94,a,44,.9)
    elif o=='tunic':         # courier, healer, fisher: belted tunic to the knee
        skirt(P,m,b,-104,-52,19,28,4,hem); trunk(P,m,b,-98); cross(P,b,n,a,g,throat=skin)
        band(P,b,-107,8,lea,20.5,lambda c:(c.rectangle(-3,-110,10,14),c.set_source_rgb(*(GOLD if L else STEEL)),c.fill()))
        P.on(lambda c:(line(c,[S2(19,-143,b),S2(-19,-100,b)],5.6,INK),line(c,[S2(19,-143,b),S2(-19,-100,b)],3.4,lite(lea,.1)))); pouch(P,-19*b,-88,lite(lea,.12),1.35)
    elif o=='stars':         # star reader: closed robe with a long stole
        skirt(P,m,b,-106,-8,18,32,4,hem,deco=lambda c:[star(c,x,y,r,GOLD if L>=2 else lite(m,.6)) for x,y,r in ((-20,-40,4),(-10,-66,3),(18,-34,3.4),(24,-58,2.6),(-25,-22,3))]); trunk(P,m,b,-100)
        band(P,b,-109,8,a,20)
        for s in (-1,1):
            X=lambda x:2+s*x
            P.form([(X(5),-151,0),(X(14),-148,0),(X(12),-118),(X(10),-104),(X(14),-36,0),(X(8.5),-30,0),(X(3),-36,0),(X(2),-104),(X(2),-128)],n,sh=(2,1),deco=lambda c,X=X:(line(c,[(X(1),-42),(X(8.5),-37),(X(16),-42)],1.8,g or a),[star(c,X(8),y,3.2,g or a) for y in (-54,-74,-92,-126)]))
    if w['cloak']=='straw':   # the cape of straw closes in front
        ww=27*b; p=[(-12*b,-151,0),(-22*b,-143)]+[(1-ww+2*ww*i/12,-112+6*math.sin(i/12*math.pi)+(4 if i%2 else -3),0) for i in range(13)]+[(22*b,-143),(13*b,-151,0),(2,-139,0)]
        P.form(p,hx('d3ab66'),sh=(4,2),deco=lambda c:[taper(c,((1+x*.45,-150),(1+x*.9,-130),(1+x,-104)),.5,1.4,.5,hx('86602f'),.85) for x in range(-28,30,6)]); bow(P,3,-134,RED,17,.6)
    if w['cloak']=='cape' and o!='armour':
        ck=a if o!='tunic' else a; P.form([S2(-13,-151,b)+(0,),(1,-140),S2(14,-151,b)+(0,),S2(20,-143,b),S2(11,-133,b),(2,-128,0),S2(-9,-133,b),S2(-19,-143,b)],ck,sh=(2,1.8),deco=lambda c:L>0 and line(c,[S2(-17,-142,b),S2(-9,-135,b),(2,-130.5),S2(11,-135,b),S2(18,-142,b)],1.3,GOLD if L>1 else n))
    clasp(P,2,{'robe':-105,'stars':-105,'diver':-133,'gown':-146,'cook':-134,'apron':-103,'dancer':-95,'tunic':-129}.get(o),L)
    # the head throws its shade on the shoulders
    P.atop(lambda c:(c.translate(5,-143),c.scale(1,.42),glow(c,0,0,34,hx('2a1440'),.75)))

def tube(a,b,c,wa,wb,wc,r=.6):
    def nrm(p,q): dx,dy=q[0]-p[0],q[1]-p[1]; l=math.hypot(dx,dy) or 1e-6; return (-dy/l,dx/l),(dx/l,dy/l)
    n1,d1=nrm(a,b); n2,d2=nrm(b,c); nm=((n1[0]+n2[0])/2,(n1[1]+n2[1])/2); l=math.hypot(*nm) or 1; nm=(nm[0]/l,nm[1]/l)
    f=lambda p,n,w,*k:(p[0]+n[0]*w,p[1]+n[1]*w)+k
    return [f(a,n1,wa),f(b,nm,wb),f(c,n2,wc,0),f(c,n2,-wc,0),f(b,nm,-wb),f(a,n1,-wa),(a[0]-d1[0]*wa*r,a[1]-d1[1]*wa*r)]
def armpts(w,s,shape=None):
    u,f=ARM[shape or w['arm'][s]]; x,y=SH[s]; x=(x-1)*w['b']+1
    u,f=math.radians(u*s),math.radians(f*s); e=(x+21*math.sin(u),y+21*math.cos(u)); return (x,y),e,(e[0]+21*math.sin(f),e[1]+21*math.cos(f))
SLEEVE={'robe':'wide','gown':'cuff','apron':'rolled','cook':'rolled','coat':'coat','monk':'wide','overalls':'rolled','armour':'plate','sailor':'cuff','diver':'bare','dancer':'veil','tunic':'tight','stars':'wide'}
def arm(P,w,s):
    arm_(P,w,s)
    k=SLEEVE[w['outfit']]
    if s<0 and k not in('plate','veil','bare'):       # no line where the sleeve joins the shoulder
        S=armpts(w,s)[0]; m=w['cols'][0] if w['outfit']!='overalls' else w['cols'][1]
        if w['outfit']=='gown': return
        def melt(c):
            g=cairo.RadialGradient(S[0]+5,S[1],0,S[0]+5,S[1],7.4); q=lite(m,.05)
            for t,a in ((0,1),(.6,1),(1,0)): g.add_color_stop_rgba(t,*q,a)
            ell(c,S[0]+5,S[1],7.4); c.set_source(g); c.fill()
        P.on(melt)
def arm_(P,w,s):
    S,Eb,H=armpts(w,s); m,n,a=w['cols']; L=w['level']; skin,sh=SKIN[w['skin']]; k=SLEEVE[w['outfit']]; b=.84+.16*w['b']*w['b']; lea=hx('7b4a34')
    at=lambda p,q,t:(p[0]+(q[0]-p[0])*t,p[1]+(q[1]-p[1])*t)
    ux,uy=(H[0]-Eb[0])/21,(H[1]-Eb[1])/21; W=at(Eb,H,.72); t=(None,n,n,GOLD,GOLD)[L]
    if w['outfit']=='overalls': m=n; n=lite(n,.3)
    held=w['held'].get(s)
    def hand():
        glove=lea if w['outfit'] in('overalls','diver') else None; c=glove or skin; cs=dark(lea) if glove else sh
        hx_,hy=H[0]+ux*2,H[1]+uy*2; ang=math.atan2(uy,ux)
        def deco(q):
            q.translate(hx_,hy); q.rotate(ang)
            for v in ((-2.6,0,2.6) if held else (-1.8,1.6)): taper(q,((2.4,v),(5,v*1.05),(9,v)),.4,1.2,.5,mix(cs,INK,.25))
        P.form(E(hx_,hy,7.6 if held else 8,6.9 if held else 6.2,ang),c,sh=(2,2),shc=cs,hi=None,deco=deco)
        P.form(E(hx_+uy*s*4.4-ux*1.4,hy-ux*s*4.4-uy*1.4,4.4,2.8,ang+.5*s),c,sh=(1,1),shc=cs,hi=None,ink=.8)
    F=lambda p,q,v: [at(p,q,v)]
    if k in('bare','veil','rolled','plate') : P.form(tube(S,Eb,H,7.4*b,6.4*b,5.4*b),skin,sh=(2.4,2),shc=sh,hi=None,bot=0)
    if k=='wide':
        # the cloth follows the arm above and hangs below it, the more the higher the forearm
        o=s*b; vx,vy=(Eb[0]-S[0])/21,(Eb[1]-S[1])/21
        pu=(vy*s,-vx*s); po=(uy*s,-ux*s); pe=((pu[0]+po[0])/2,(pu[1]+po[1])/2); g=max(0,1-abs(uy))*(26 if L<3 else 31); W=at(Eb,H,.68)
        T=(W[0]+po[0]*(12-g*.18),W[1]+po[1]*(12-g*.18)); B=(W[0]-po[0]*13+s*g*.1,W[1]-po[1]*13+g)
        if uy<0: B=(W[0]-s*2,W[1]+g+8)
        q=[(S[0]-o*8,S[1]-7),(S[0]+o*2,S[1]-9.5),(S[0]+pu[0]*10.5*b,S[1]+pu[1]*10+1),(Eb[0]+pe[0]*10,Eb[1]+pe[1]*10),T+(.06*s,),B+(0,),(Eb[0]-pe[0]*11+ux*g*.25,Eb[1]-pe[1]*11+g*.62),(S[0]-pu[0]*9+vx*10,S[1]-pu[1]*9+vy*12)]
        if uy<.3: P.form(tube(Eb,at(Eb,H,.5),H,5.6,5.4,5,0),skin,sh=(2,1.6),shc=sh,hi=None,bot=0)
        hand()
        ex,ey=B[0]-T[0],B[1]-T[1]; l=math.hypot(ex,ey); nx,ny=ey/l*-s,-ex/l*-s
        if nx*(S[0]-T[0])+ny*(S[1]-T[1])<0: nx,ny=-nx,-ny
        E2=lambda d,v=0:[(T[0]+nx*d-ex*.1,T[1]+ny*d-ey*.1),(T[0]+ex*.5+nx*(d-2.6),T[1]+ey*.5+ny*(d-2.6)),(B[0]+nx*d+ex*.1,B[1]+ny*d+ey*.1)]
        P.form(q,m,sh=(3.4,2.4),hi=(1.6,1.6),deco=lambda c:(
             taper(c,((B[0]*.6+T[0]*.4+nx*3,B[1]*.6+T[1]*.4),((T[0]+B[0])/2+nx*12,(T[1]+B[1])/2-2),(S[0]+s*2,S[1]+10)),2.8,2,.2,dark(dark(m)),.65),
             L>0 and line(c,E2(3.4 if L<3 else 4.6),5.4 if L<3 else 8,t if L<3 else dark(m,.85)),L>1 and line(c,E2(8 if L<3 else 10.4),1.3,GOLD)))
        return
    if k in('tight','cuff'):
        hand(); P.form(tube(S,Eb,W,8.6*b,8*b,7*b),m,sh=(3,2.4)); c1,c2=at(Eb,H,.50),at(Eb,H,.80)
        P.form(tube(c1,at(c1,c2,.5),c2,7.6*b,7.8*b,8*b,0),PAPER if k=='cuff' else lea,sh=(2,1.6),deco=lambda c:L>1 and line(c,[(c2[0]+uy*9-ux*2,c2[1]-ux*9-uy*2),(c2[0]-uy*9-ux*2,c2[1]+ux*9-uy*2)],1.6,GOLD))
    elif k=='coat':
        hand(); P.form(tube(S,Eb,W,10*b,9*b,9*b),m,sh=(3,2.4)); c1,c2=at(Eb,H,.36),at(Eb,H,.78)
        P.form(tube(c1,at(c1,c2,.5),c2,10*b,10.6*b,11.4*b,0),a if L<3 else dark(m,.8),sh=(2.4,1.8),deco=lambda c:L>0 and line(c,[(c1[0]+uy*12+ux*2,c1[1]-ux*12+uy*2),(c1[0]-uy*12+ux*2,c1[1]+ux*12+uy*2)],1.6,t))
    elif k=='rolled':
        hand(); e=at(S,Eb,.98); P.form(tube(S,at(S,Eb,.5),e,9.8*b,9.4*b,9*b),m,sh=(3,2.4)); c=at(S,Eb,.8)
        P.form(tube(c,at(c,e,.5),at(S,Eb,1.08),9.6*b,10*b,9.6*b,0),lite(n,.1) if n!=m else lite(m,.2),sh=(2,1.4))
    elif k=='bare':
        hand(); c1,c2=at(Eb,H,.3),at(Eb,H,.72); P.form(tube(c1,at(c1,c2,.5),c2,7,7,6.6,0),m,sh=(2,1.6),deco=lambda c:line(c,[(c1[0]+uy*9+ux*4,c1[1]-ux*9+uy*4),(c1[0]-uy*9+ux*4,c1[1]+ux*9+uy*4)],2,n))
        P.form(tube((S[0],S[1]+1),at(S,Eb,.3),at(S,Eb,.5),8.6*b,8.4*b,8*b),m,sh=(2,2))
    elif k=='veil':
        hand(); c1,c2=at(Eb,H,.5),at(Eb,H,.78); P.form(tube(c1,at(c1,c2,.5),c2,6.4,6.4,6.2,0),GOLD,sh=(1.6,1.4))
        P.form(tube((S[0],S[1]+8),at(S,Eb,.8),at(Eb,H,.1),7.6*b,10*b,11*b,0),lite(n,.2),sh=(2.4,2),deco=lambda c: 0)
        P.form(tube((S[0],S[1]+5),at(S,Eb,.4),at(S,Eb,.55),8,8,7.8,0),m,sh=(2,2))
    elif k=='plate':
        met=hx('8fa0c4') if L<2 else hx('6f8fd8') if L==2 else hx('8f78d8') if L==3 else hx('efc35e'); edge=lea if L<2 else GOLD
        hand(); P.form(tube(S,Eb,W,8.8*b,7.6*b,6.8*b),a,sh=(2.4,2)); c1,c2=at(Eb,H,.16),at(Eb,H,.80); P.form(tube(c1,at(c1,c2,.5),c2,8.4*b,8.6*b,7.4*b,0),met,sh=(2.4,2),deco=lambda c:[line(c,[(p[0]+uy*10,p[1]-ux*10),(p[0]-uy*10,p[1]+ux*10)],1.6,edge) for p in (at(c1,c2,.12),at(c1,c2,.9))])
        x,y=S
        for i,(dy,ww) in enumerate(((14,11.5),(7,13),(0,13.5))): P.form([(x-ww+s*1.5,y+dy+3,0),(x-ww*.8+s,y+dy-7),(x+s,y+dy-11),(x+ww*.8+s*2,y+dy-7),(x+ww+s*2.5,y+dy+4,0),(x+s*2,y+dy+7)],met,sh=(2.6,2.2),deco=lambda c,dy=dy,ww=ww: line(c,[(x-ww-2,y+dy+1),(x+s*2,y+dy+4.6),(x+ww+4,y+dy+2)],1.8,edge))
LEGS={'robe':'cloth','gown':'cloth','apron':'boots','cook':'cloth','coat':'tall','monk':'wrap','overalls':'boots','armour':'greave','sailor':'wide','diver':'bare','dancer':'slip','tunic':'wrap','stars':'cloth'}
def leg(P,w,s):
    k=LEGS[w['outfit']]; m,n,a=w['cols']; L=w['level']; skin,sh=SKIN[w['skin']]; b=w['b']; lea=hx('6b4130'); x=1+s*10.5*b; y=1.5 if s<0 else -2.5
    hip=(x,-86); knee=(x+s*.8,-44+y); ank=(x+s*1.2,-9+y); tr=hx('4f5a86') if m[2]<.6 else hx('6a4c5c'); X=ank[0]
    def shoe(c,sole,h=0,up=0):
        P.form([(X-8,y-11,0),(X-8.6,y-4),(X-8,y+1.5,0),(X+6,y+2.4),(X+15,y+1,0),(X+15.4,y-4-up),(X+9,y-8.5),(X+6.5,y-12,0)],c,sh=(2.4,2.2),hi=(1.4,1.4),deco=lambda q:line(q,[(X-12,y+.6),(X+5,y+1.6),(X+18,y+.2)],3,sole))
    if k=='cloth': P.form(tube((hip[0]*.8,-74),knee,ank,8,8.6,8),PAPER if w['outfit']!='cook' else tr,sh=(3,1)); shoe(hx('4a4a78') if L<3 else a,PAPER,up=2 if L>=3 else 0)
    elif k=='boots': P.form(tube(hip,knee,ank,11*b,10*b,8.4),tr if w['outfit']!='overalls' else m,sh=(3.4,1.4)); shoe(lea,hx('3a2630')); P.form([(X-9.6,-29+y,0),(X+9.4,-29+y,0),(X+8,-9+y,0),(X-8.4,-9+y,0)],lea,sh=(3,1)); P.form([(X-10.6,-31+y,0),(X+10.4,-31+y,0),(X+10.2,-24+y,0),(X-10.4,-24+y,0)],lite(lea,.18),sh=(2,1))
    elif k=='tall': P.form(tube(hip,knee,ank,10.5*b,9,8),hx('4b4668'),sh=(3,1)); shoe(hx('5c3c48'),hx('2f2230')); P.form([(X-11,-42+y,0),(X+11,-42+y,0),(X+8.4,-9+y,0),(X-8.4,-9+y,0)],hx('5c3c48'),sh=(3.4,1)); P.form([(X-12,-45+y,0),(X+12,-45+y,0),(X+11.4,-35+y,0),(X-11.4,-35+y,0)],a,sh=(2.4,1)); 
    elif k=='wrap':
        P.form(tube(hip,knee,ank,10.6*b,10,7),tr,sh=(3,1)); P.form(tube((knee[0],-34+y),(X,-22+y),(X,-8+y),8.6,8,7,0),PAPER,sh=(2.6,1),shc=hx('c9ad92'),deco=lambda c:[line(c,[(X-12,q+y),(X+12,q+5+y)],1.1,hx('a88a72')) for q in (-34,-27,-20,-13)]); shoe(lea,hx('d9b27a'))
    elif k=='greave':
        met=hx('8fa0c4') if L<2 else hx('6f8fd8') if L==2 else hx('8f78d8') if L==3 else hx('efc35e'); edge=lea if L<2 else GOLD
        P.form(tube(hip,knee,ank,11*b,10,8),tr,sh=(3,1)); shoe(lea,hx('3a2630')); P.form([(X-9.6,-34+y,0),(X,-40+y,0),(X+10,-34+y,0),(X+8.2,-8+y,0),(X,-5+y),(X-8.4,-8+y,0)],met,sh=(3,1.6),deco=lambda c:(line(c,[(X-12,-31+y),(X,-36+y),(X+12,-31+y)],2,edge),line(c,[(X,-34+y),(X,-6+y)],1,lite(met,.6))))
    elif k=='wide': P.form([(x-11*b,-90,0),(x+11*b,-90,0),(x+11.6*b,-50),(x+14*b+s,-17+y,0),(x+s,-13+y),(x-13*b+s,-17+y,0),(x-11.4*b,-50)],PAPER if m!=PAPER else BLUE,sh=(4,1),shc=hx('c3b0a6') if m!=PAPER else None,deco=lambda c:taper(c,((x+2,-16+y),(x+3,-46),(x,-70)),2.4,1.8,.2,hx('8f7a80'),.7)); shoe(hx('4a4a78'),PAPER)
    elif k=='bare': P.form(tube(hip,knee,ank,9.6*b,8.4,6.2),skin,sh=(3,1),shc=sh,hi=None,bot=0); P.form(tube(hip,(x,-66),(x+s*.3,-56),12*b,11.6*b,11*b,0),dark(m,.45),sh=(3,1.4)); shoe(dark(m,.45),n); P.form([(X-8.4,-26+y,0),(X+8.2,-26+y,0),(X+7.4,-9+y,0),(X-8,-9+y,0)],dark(m,.45),sh=(2.6,1),deco=lambda c:line(c,[(X-12,-22+y),(X+12,-22+y)],2.2,n))
    elif k=='slip': P.form(tube(hip,knee,ank,9,8,6),skin,sh=(3,1),shc=sh,hi=None,bot=0); shoe(a,GOLD,up=2)

def strip(P,pts,ws,col,deco=None):
    """a band of cloth along pts, ws wide; where it turns back its inside shows darker"""
    n=len(pts); C=[]
    for i in range(n-1):
        p0=pts[max(i-1,0)];p1=pts[i];p2=pts[i+1];p3=pts[min(i+2,n-1)]
        for j in range(6):
            t=j/6; f=lambda a,b,c,d:.5*(2*b+(c-a)*t+(2*a-5*b+4*c-d)*t*t+(3*b-a-3*c+d)*t**3)
            C.append((f(p0[0],p1[0],p2[0],p3[0]),f(p0[1],p1[1],p2[1],p3[1]),ws[i]+(ws[i+1]-ws[i])*t))
    C.append(pts[-1]+(ws[-1],)); A=[];B=[]
    for i,(x,y,w) in enumerate(C):
        a=C[max(i-1,0)];b=C[min(i+1,len(C)-1)]; dx,dy=b[0]-a[0],b[1]-a[1]; l=math.hypot(dx,dy) or 1e-6
        A.append((x-dy/l*w/2,y+dx/l*w/2)); B.append((x+dy/l*w/2,y-dx/l*w/2))
    q=A+B[::-1]
    def go(c):
        c.move_to(*q[0]); [c.line_to(*v) for v in q[1:]]; c.close_path()
    P.form(go,col,sh=(2,2),hi=(1.2,1.2),deco=lambda c:line(c,[(x,y) for x,y,_ in C],.9,lite(col,.55),.7) if not deco else deco(c,C))
def cloak(P,w):
    k=w['cloak']; m,n,a=w['cols']; L=w['level']; b=w['b']
    if not k: return
    c=a if k!='hood' else w['cols'][0]
    if k in('cape','hood'):
        y=-26 if k=='hood' else -44
        def d(q):
            line(q,[(-54,y-2),(-30,y+3),(0,y+5),(30,y+3),(56,y-2)],5 if L>=2 else 3,GOLD if L>=3 else n)
            for x in (-34,-14,12,34): taper(q,((x,y+4),(x*.8,y-40),(x*.4,-130)),3.4,2.2,.2,dark(dark(c)),.7)
            if L>=3: [star(q,x,yy,r,GOLD) for x,yy,r in ((-38,y-26,4),(40,y-22,4),(-30,y-50,3),(34,y-48,3))]
        P.form([(-14*b,-147,0),(-28*b,-136),(-38*b,-96),(-51*b,y,0),(-34,y+6),(-16,y+3),(2,y+8),(20,y+3),(36,y+6),(52*b,y,0),(39*b,-96),(28*b,-136),(14*b,-147,0)],dark(c,.25),sh=(5,2),hi=(2,1),deco=d,bot=.5)
    elif k=='scarf':
        for q in ((-16,-140,-48,-128,-64,-96,-84,-92,11),(-14,-138,-38,-112,-52,-78,-70,-70,12)):
            x0,y0,x1,y1,x2,y2,x3,y3,ww=q
            P.form([(x0,y0-ww*.4,0),(x1,y1-ww*.5),(x2,y2-ww*.5),(x3-2,y3-ww*.5,0),(x3+3,y3+ww*.2,0),(x3+1,y3+ww*.9,0),(x2+3,y2+ww*.7),(x1+5,y1+ww*.7),(x0+4,y0+ww*.8,0)],a,sh=(2,3),deco=lambda c,q=q:line(c,[(q[6]+9,q[7]-12),(q[6]+11,q[7]+14)],2.4,GOLD if L>=2 else lite(a,.5)))
    elif k=='straw':
        for y0,y1,ww in ((-112,-62,46),(-140,-92,42)):
            p=[(-13*b,y0-8,0),(-ww*.7,y0+16)]
            for i in range(15): t=i/14; p.append(((-ww+2*ww*t),y1+7*math.sin(t*math.pi)+(5 if i%2 else -3),0))
            p+=[(ww*.7,y0+16),(13*b,y0-8,0)]
            P.form(p,hx('c9a05c'),sh=(4,2),deco=lambda c,y0=y0,y1=y1,ww=ww:[taper(c,((x*.45,y0),(x*.8,(y0+y1)/2),(x,y1+4)),.5,1.3,.5,hx('86602f'),.8) for x in range(-ww,ww,7)])
    elif k=='ribbon':        # a weightless shawl
        c1=lite(a,.25) if L<3 else lite(GOLD,.2)
        strip(P,[(-38,-96),(-58,-112),(-50,-142),(-14,-150),(20,-150),(54,-142),(62,-112),(42,-94)],(7,10,11,10,10,11,10,7),dark(c1,.35))
        strip(P,[(-40,-100),(-60,-82),(-57,-52),(-70,-24),(-96,-16)],(6,12,13,12,1.5),c1)
        strip(P,[(44,-98),(64,-80),(60,-50),(76,-26),(100,-24)],(6,12,13,12,1.5),c1)

# ------------------------------------------------------------------ on the head (head coordinates). back: behind the hair; front: over it
COVER={'straw','chef','helmet','hood','cap','scarf','round','beanie','tall','monkhat'}      # these hide buns and tufts
def gear_back(P,k,w):
    m,n,a=w['cols']
    if k=='hood': P.form([(-34,44),(-60,20),(-64,-22),(-46,-58),(-12,-76,0),(20,-70),(50,-52),(65,-20),(60,22),(36,46),(0,50)],dark(m,.5),sh=None,hi=(2,2))
    if k=='straw': P.form(E(1,-24,72,15),hx('8d6a3c'),sh=None,hi=None)
    if k=='helmet': P.form([(-50,-20),(50,-20),(58,26),(44,36,0),(0,38),(-44,36,0),(-58,26)],hx('4c5578'),sh=None,hi=None,deco=lambda c:[line(c,[(-60,y),(0,y+3),(60,y)],1.4,INK) for y in (0,12,24)])
def gear_front(P,k,w):
    m,n,a=w['cols']; L=w['level']; gold=GOLD if L>=2 else BRASS; met=hx('8fa0c4') if L<2 else hx('6f8fd8') if L==2 else hx('8f78d8') if L==3 else hx('efc35e')
    if k=='straw':       # cone of woven bamboo
        def d(c):
            for i in range(1,5): line(c,[(-74+i*13,-27+(-58)*i/5*.95),(4,-14-62*i/5*.9),(78-i*13,-27-58*i/5*.95)],1.1,hx('8d6a3c'),.75)
            for x in (-58,-38,-18,2,24,44,62): taper(c,((4,-92),(4+(x-4)*.5,-60),(x,-18)),.5,1.3,.8,hx('8d6a3c'),.75)
        P.form([(3,-97),(9,-93),(42,-58),(79,-27),(74,-21),(40,-13),(2,-10),(-38,-13),(-72,-21),(-76,-27),(-38,-58),(-3,-93)],hx('dfb774'),sh=(5,3),hi=(2.4,2),deco=d)
        P.form([(-3,-93),(4,-98),(11,-93),(19,-83,0),(4,-79),(-11,-83,0)],a,sh=(2,1))
    elif k=='chef':
        P.form([(-50,-38,0),(-60,-60),(-46,-84),(-20,-84),(4,-96),(30,-86),(54,-82),(62,-58),(52,-37,0),(2,-33)],hx('fbf5e8'),sh=(6,4),shc=hx('cfc0cc'),deco=lambda c:[taper(c,((x,-34),(x*1.1,-54),(x*1.2,-72)),2.4,1.6,.2,hx('b6a6b8'),.8) for x in (-28,-8,14,34)])
        P.form([(-53,-42,0),(2,-37),(55,-41,0),(56,-26,0),(2,-21),(-54,-27,0)],a,sh=(3,2),deco=lambda c:L>=1 and star(c,6,-29.5,6,GOLD))
    elif k=='scarf':     # kerchief tied behind
        for q in ((-50,-26,-74,-30,-82,-10,13),(-50,-24,-70,-14,-70,8,12)): lock(P,*q,a,root=.6,shine=None)
        P.form([(-55,-14,0),(-53,-36),(-36,-56),(-2,-64),(32,-57),(51,-38),(55,-14,0),(34,-27),(2,-33),(-32,-27)],a,sh=(5,3),hi=(2.4,2.4),deco=lambda c:(line(c,[(-56,-18),(-32,-31),(2,-37),(34,-31),(57,-18)],2,lite(a,.6)),[(ell(c,x,y,2.4),c.set_source_rgb(*lite(a,.7)),c.fill()) for x,y in ((-32,-44),(-12,-52),(8,-46),(28,-49),(42,-36),(-44,-30))]))
        P.form(E(-52,-22,6,7),lite(a,.1),sh=(1.4,1.4))
    elif k=='goggles':
        P.form([(-51,-38,0),(2,-34),(50,-38,0),(53.5,-29,0),(2,-25),(-54,-29,0)],hx('6b4130'),sh=(2,2),hi=None)
        for x,r in ((-15,14),(21,13)):
            P.form(E(x,-32,r,r*.95),gold,sh=(2.4,2.4)); P.form(E(x,-32,r*.68,r*.64),hx('58b6c9'),sh=(2,2),hi=None,ink=0,deco=lambda c,x=x,r=r:(taper(c,((x-r*.45,-29),(x-r*.3,-38),(x+r*.2,-39)),1,3.6,1,(1,1,1),.85)))
    elif k=='helmet':
        shell=met if L<4 else hx('b9392f')
        P.form([(-54,-17,0),(-52,-40),(-33,-60),(2,-74),(37,-60),(54,-40),(56,-17,0),(8,-13)],shell,sh=(6,4),hi=(3,3),deco=lambda c:(
            [(path(c,[(8+s*26,-64,0),(8+s*33,-58,0),(8+s*36,-14,0),(8+s*26,-13,0)]),c.set_source_rgba(*dark(shell),.7),c.fill()) for s in (-1,1)],line(c,[(2,-76),(8,-13)],5,gold)))
        P.form([(-59,-22,0),(8,-18),(60,-22,0),(61,-12,0),(8,-7),(-60,-12,0)],gold,sh=(3,2.4),deco=lambda c:[(ell(c,x,-16.4+abs(x)*-.03+2,1.7),c.set_source_rgb(*dark(dark(gold))),c.fill()) for x in (-48,-30,-13,29,46)])
        P.form([(-4,-68,0),(9,-68,0),(6,-80,0),(0,-80,0)],gold,sh=(1.4,1))
        for q in ((2,-78,-6,-106,-34,-98,15),(3,-78,4,-112,-16,-116,14),(4,-78,18,-100,8,-116,10)): lock(P,*q,RED,root=.5,shine=None)
        P.form([(8,-47,0),(19,-31),(8,-5,0),(-3,-31)],gold,sh=(2,1.6)); P.form(E(8,-29,4),hx('3fa3d8') if L>=2 else RED,sh=(1,1),ink=.3)
    elif k=='hood':
        # a frame of cloth round the face
        def ring(c): curve(c,[(-36,46,0),(-61,20),(-64,-22),(-46,-56),(-10,-74),(22,-68),(50,-51),(65,-20),(60,22),(36,48,0),(50,20),(52,-10),(42,-32),(14,-46),(-18,-44),(-42,-28),(-50,-4),(-48,22)])
        P.form(ring,m,sh=(4,3),hi=(2.4,2.4),deco=lambda c:(line(c,[(-38,44),(-50,22),(-52,-4),(-44,-30),(-18,-47),(15,-49),(44,-34),(54.5,-10),(52,21),(38,46)],3.4,gold if L>=1 else lite(m,.3)),[star(c,x,y,4,GOLD) for x,y in ((-53,-34),(-30,-58),(34,-58),(57,-34))] if L>=2 else 0))
    elif k=='cap':       # sailor's cap
        P.form([(-50,-36,0),(-60,-52),(-36,-68),(4,-72),(44,-66),(62,-50),(52,-34,0),(2,-30)],m if m!=PAPER else BLUE,sh=(5,3),hi=(2.4,2.4)); 
        P.form([(-53,-42,0),(2,-38),(54,-41,0),(55,-28,0),(2,-23),(-54,-28,0)],PAPER,sh=(3,2),deco=lambda c:line(c,[(-56,-31.5),(2,-26.5),(57,-31.5)],2.2,a))
        P.form([(-28,-27,0),(8,-24),(46,-28,0),(44,-17),(10,-11),(-24,-16)],hx('3b3560'),sh=(2,2),hi=(1.6,1.6)); P.form(E(8,-34,7),gold,sh=(1.6,1.6),deco=lambda c:star(c,8,-34,5.6,PAPER))
    elif k=='round':     # bookkeeper's cap
        P.form([(-50,-28,0),(-48,-50),(-28,-68),(3,-74),(34,-67),(51,-48),(54,-26,0),(2,-21),(-53,-26,0)],a,sh=(5,3),hi=(2.4,2.4),deco=lambda c:([taper(c,((3,-74),(3+x*.7,-62),(x,-34)),.5,1.4,1,dark(dark(a)),.7) for x in (-30,-12,12,32)],line(c,[(-56,-31),(2,-26.5),(57,-31)],7,dark(a,.7)),line(c,[(-56,-36),(2,-31.5),(57,-36)],1.3,gold)))
        P.form(E(3,-76,6),RED if L<3 else GOLD,sh=(1.6,1.6)); P.form([(8,-35),(14,-28),(8,-21),(2,-28)],JADE if L else gold,sh=(1,1),ink=.6)
    elif k=='tall':      # scholar's hat with wings
        for s in (-1,1): P.form([(4+s*30,-52,0),(4+s*60,-60),(4+s*84,-52),(4+s*60,-46),(4+s*30,-45,0)],dark(hx('4d4278'),.2),sh=(1.6,1.6))
        P.form([(-49,-30,0),(-42,-60,0),(2,-66),(47,-60,0),(53,-30,0),(2,-25)],hx('4d4278'),sh=(4,2)); P.form([(-26,-60,0),(-20,-86,0),(3,-91),(27,-86,0),(32,-60,0),(2,-65)],hx('4d4278'),sh=(4,2)); 
        P.on(lambda c:line(c,[(-47,-34),(2,-29.5),(51,-34)],1.8,gold)); P.form([(6,-48),(13,-40),(6,-32),(-1,-40)],JADE if L<3 else GOLD,sh=(1.4,1.4))
    elif k=='pin':       # flower and hanging beads
        for t in range(5): P.form(E(-36+8*math.cos(t*1.257-1.57),-36+8*math.sin(t*1.257-1.57),6.4),RED if L<1 else a,sh=(1.6,1.6),ink=.9)
        P.form(E(-36,-36,3.8),GOLD,sh=(1,1),ink=0)
        if L>=1:
            for i in range(1+min(L,3)): P.form(E(-42-i*.6,-21+i*6.4,2.8),GOLD if i%2 else PAPER,sh=(.8,.8),hi=None,ink=.6)
    elif k=='crown':     # moon diadem of the star readers
        P.form([(-46,-20),(-20,-36),(8,-41),(34,-35),(52,-18),(34,-29),(8,-35),(-20,-30)],GOLD,sh=(1.4,1.4))
        P.form([(-3,-38,0),(-5,-53),(8,-64,0),(3,-51),(8,-46),(13,-51),(10,-64,0),(21,-53),(19,-38,0),(8,-34)],GOLD,sh=(1.8,1.8)); P.form(E(8,-44,4),hx('7fd0ff') if L<4 else RED,sh=(1.2,1.2),ink=.4)
        if L>=3:
            for s in (-1,1): P.form([(8+s*24,-36,0),(8+s*30,-52,0),(8+s*35,-31,0)],GOLD,sh=(1,1))
    elif k=='beanie':    # diver's wool cap
        P.form([(-54,-24,0),(-52,-42),(-34,-61),(2,-68),(34,-61),(52,-42),(55,-24,0),(2,-20)],m,sh=(5,3),hi=(2.4,2.4),deco=lambda c:[taper(c,((2,-66),(2+x*.8,-54),(x,-28)),.5,1.3,1,dark(dark(m)),.6) for x in (-38,-22,-6,12,28,42)])
        P.form([(-56,-36,0),(2,-30),(57,-36,0),(57,-22,0),(2,-15),(-56,-22,0)],n,sh=(3,2.4),deco=lambda c:[line(c,[(x,-36),(x*1.02,-12)],1.1,dark(dark(n)),.5) for x in range(-52,56,8)])
    elif k=='band':      # headband with long ends
        for q in ((-50,-18,-78,-26,-84,0,11),(-50,-16,-72,-8,-70,20,10)): lock(P,*q,a,root=.6,shine=None)
        P.form([(-56,-33,0),(2,-28),(57,-33,0),(57,-23,0),(2,-17.5),(-56,-23,0)],a,sh=(2,2)); 
        if L>=1: P.form([(-2,-29,0),(18,-29,0),(18,-16,0),(-2,-16,0)],gold,sh=(1.4,1.4),deco=lambda c:star(c,8,-22.5,5.5,PAPER))
    elif k=='monkhat':
        P.form([(-54,-26,0),(-55,-48),(-46,-70),(-31,-66,0),(-28,-78),(-14,-84),(-10,-78,0),(2,-93),(15,-78,0),(20,-84),(33,-78),(36,-66,0),(50,-70),(58,-48),(55,-26,0),(2,-20)],a,sh=(5,3),hi=(2.4,2.4),deco=lambda c:(line(c,[(-56,-31),(2,-26),(57,-31)],3,GOLD if L>=2 else lite(a,.4)),[taper(c,((x,-66),(x*.95,-50),(x*.9,-32)),1.6,1.4,.3,dark(dark(a)),.7) for x,_ in ()],[taper(c,((x0,-66 if abs(x0)>20 else -78),(x1,-50),(x1*.9,-34)),1.6,1.5,.3,dark(dark(a)),.8) for x0,x1 in ((-31,-30),(-10,-12),(15,17),(36,35))],[star(c,x,y,r,GOLD if L>=2 else lite(a,.5)) for x,y,r in ((3,-54,8),(-21,-50,5),(26,-50,5))]))

# ------------------------------------------------------------------ who they are
TRADES={ # outfit, palettes, on the head, in the near hand, in the far hand, cloak, (women's hair, men's hair)
 'lamps':   ('apron',('ochre','red','teal'),('goggles','band','scarf',None),(None,'hammer'),('polelamp','lantern'),(None,)),
 'cook':    ('cook',('white','sand','jade'),('chef','scarf'),('wok','ladle'),('steamer','ladle',None),(None,)),
 'smuggler':('coat',('dusk','wine','slate'),('band',None,'straw'),('sword','lantern'),('umbrella',None),(None,'scarf')),
 'monk':    ('monk',('ochre','sand','slate'),(None,'monkhat','straw'),('staff',),(None,'gourd'),(None,)),
 'musician':('robe',('violet','rose','jade'),('pin',None),('lute','fan'),('flute',None),('ribbon',None)),
 'tinker':  ('overalls',('blue','teal','ochre'),('goggles','scarf'),('wrench','hammer'),(None,'orb'),(None,)),
 'guard':   ('armour',('blue','red','slate'),('helmet','band'),('spear','sword'),('shield',None),('cape',None)),
 'sailor':  ('sailor',('blue','white','teal'),('cap','scarf'),('oar',),(None,'telescope'),(None,)),
 'diver':   ('diver',('teal','blue','jade'),('goggles','beanie'),('trident',),(None,'lantern'),(None,)),
 'books':   ('gown',('slate','jade','wine'),('round','tall'),('abacus','brush'),('book','scroll'),(None,)),
 'stars':   ('stars',('blue','violet','dusk'),('hood','crown'),('scroll','staff'),('orb','lantern'),('hood','cape')),
 'dancer':  ('dancer',('rose','red','teal'),('pin','crown'),('fan',),('fan','drum'),('ribbon',)),
 'courier': ('tunic',('jade','red','sand'),('scarf','band','hood'),('parcel',),(None,'umbrella'),('scarf','cape')),
 'healer':  ('tunic',('sand','jade','white'),('pin','scarf',None),('gourd','staff'),('basket',),(None,)),
 'fisher':  ('tunic',('teal','sand','slate'),('straw',),('oar','trident'),('lantern',None),('straw',)),
 'tailor':  ('robe',('wine','teal','ochre'),('pin',None),('scissors',),('scroll',None),(None,)),
 'scribe':  ('gown',('white','violet','blue'),('tall',None),('brush',),('scroll','book'),(None,))}
HAIR_F=('sweep','bob','pony','twin','buns','braid','braids','loops','wave','halfup','hime','curls')
HAIR_M=('topknot','tousled','swept','tail','crop','curls','tousled','swept')
BUILD={'slim':.92,'normal':1.0,'broad':1.14,'stout':1.3}
def person(seed=0,**k):
    w={}; pick=lambda key,seq: w.setdefault(key,k[key] if key in k else Rnd(seed,key).choice(list(seq)))
    pick('trade',TRADES); pick('sex','fm'); pick('age',('adult',)*6+('child','old')); pick('quality',('C','B','A','S','SS'))
    o,pal,hd,near,far,cl=TRADES[w['trade']]
    w['outfit']=k.get('outfit','robe' if o=='dancer' and w['sex']=='m' else o); w['level']=LEVEL[w['quality']]
    pick('palette',pal); pick('gear',hd); pick('near',near); pick('far',far); pick('cloak',cl)
    pick('build',('slim','normal','normal') if w['sex']=='f' or w['age']=='child' else ('normal','broad','broad','stout','slim'))
    pick('skin',(0,0,0,1,1,2,3)); pick('hair',HAIR_F if w['sex']=='f' else HAIR_M)
    pick('haircol',('silver','snow') if w['age']=='old' else [h for h in HAIR if h!='snow'] if w['sex']=='f' else ('ink','umber','chestnut','rust','wheat','teal','night','silver','ink','umber'))
    pick('eyes',('round','soft','keen','round','sleepy') if w['sex']=='f' else ('keen','soft','round','narrow')); pick('iris',('3a8fb8','7a4a3a','3fa37c','7a55b8','c0702e','4a63b8','a8485c'))
    pick('mouth',('smile','smirk','open','cat','smile','flat','grin')); pick('mark',(None,)*7+('scar','freckles','flower','plaster'))
    pick('beard',(None,) if w['sex']=='f' or w['age']=='child' else ('long','full','goat') if w['age']=='old' else (None,None,None,None,'tash','full'))
    w['cols']=k.get('cols') or tuple(map(hx,PALETTE[w['palette']])); w['b']=BUILD[w['build']]; w['scale']={'child':.84,'old':.95}.get(w['age'],1)
    w['held']={-1:w['near'],1:w['far']}
    if w['near']=='lute': w['held'][1]=None
    arm={}
    for s in (-1,1): arm[s]=HOLD[w['held'][s]][0] if w['held'][s] else ('hip' if Rnd(seed,'arm%d'%s).random()<.4 else 'rest')
    if w['held'][1]=='umbrella': arm[1]='high'
    w['arm']=k.get('arm',arm); w['seed']=seed; w['tilt']=k.get('tilt',Rnd(seed,'tilt').choice((-4,-3,0,2,3))); return w

# ------------------------------------------------------------------ parts, as the game moves them
PARTS=( # name, hangs on, pivot, (drawn in this order)
 ('halo','root',(0,-130)),
 ('cloak','body',(0,-142)),
 ('hair_back','head',(-1,-146)),
 ('held_far','arm_far','hand'),
 ('arm_far','body',SH[1]),
 ('leg_far','root',(11,-86)),
 ('leg_near','root',(-9,-86)),
 ('body','root',(1,-88)),
 ('head','body',(-1,-146)),
 ('hair_front','head',(-1,-146)),
 ('held_near','arm_near','hand'),
 ('arm_near','body',SH[-1]),
 ('charms','root',(0,-130)))
POSE={ # turns in degrees, clockwise. lead, off: where the arm with the tool and the other one point (0 = down, 90 = forwards);
       # tip: where a tool that is swung points (0 = up, 90 = forwards)
 'stand':dict(),
 'strike':dict(mood='shout',body=13,head=-8,leg_near=24,leg_far=-26,lead=68,off=-44,tip=76,cloak=12,hair_back=9,dx=8,dy=3),
 'hurt':dict(mood='hurt',body=-13,head=-9,leg_near=5,leg_far=-18,lead=-34,off=46,cloak=-9,hair_back=-8,dx=-6),
 'fallen':dict(mood='out',head=5,leg_near=5,leg_far=-12,lead=-28,off=40,lie=-79,hair_back=14)}
SWING=('spear','trident','oar','staff','brush','hammer','wrench','sword','ladle','scissors','telescope','flute','fan','wok')
def charms(P,w,back):
    """what floats about the better ranks: nothing for C, then a glow, paper charms, lanterns, a ring of stars"""
    L=w['level']; q=QUALITY[w['quality']]
    if back:
        if L>=2: P.on(lambda c: glow(c,0,-130,(0,0,120,140,165)[L],q,(0,0,.26,.36,.42)[L]))
        if L>=4:
            def ring(c):
                c.translate(0,-176); 
                for r,wd,al in ((88,2.2,.9),(80,1,.7)): c.new_path(); c.arc(0,0,r,0,math.tau); c.set_source_rgba(*GOLD,al); c.set_line_width(wd); c.stroke()
                for i in range(16):
                    t=i*math.tau/16; x,y=math.sin(t)*88,-math.cos(t)*88
                    if i%2: c.new_path(); ell(c,x,y,2.6); c.set_source_rgb(*lite(GOLD,.6)); c.fill()
                    else: star(c,x,y,9 if i%4==0 else 6.5,lite(GOLD,.6))
            P.on(ring)
        return
    r=Rnd(w['seed'],'charms'); pole_=w['near'] in HOLD and HOLD[w['near']][0]=='pole'
    a,b=(r.uniform(-128,-84),r.uniform(-62,-30))[::1 if r.random()<.5 else -1]
    spots=[(87,a),(-87,b) if not pole_ else (-88,r.uniform(-52,-30)),(80,-222)][:(0,0,1,2,3)[L]]
    if w['seed']%2 and not pole_ and w['hair'] not in('pony','twin'): spots=[(-x,y) for x,y in spots]
    spots=[(x+r.uniform(-3,3),min(y,-66) if w['cloak']=='ribbon' else y) for x,y in spots]
    for i,(x,y) in enumerate(spots):         # star lamps: a bead of light in a metal loop
        P.on(lambda c,x=x,y=y: glow(c,x,y,26,q,.75))
        P.form([(x,y-13,0),(x+7.5,y,0),(x,y+13,0),(x-7.5,y,0)],lite(q,.45),sh=(2.4,1.5),shc=q,hi=(1.4,1.4),ink=.8,deco=lambda c,x=x,y=y:star(c,x-1,y-2,6,(1,1,1)))
        P.form(E(x,y-15.5,2.6),GOLD,sh=(.8,.8),hi=None,ink=.7); P.form(E(x,y+15,2),GOLD,sh=(.8,.8),hi=None,ink=.7)
    if L>=1:
        def twinkle(c):
            for i in range((0,3,4,6,9)[L]):
                y=r.uniform(-228,-12); k=1 if i%2 else -1
                star(c,k*r.uniform(62 if y<-130 else 44,88),y,r.uniform(2.6,5.6),lite(q,.6),.95)
        P.on(twinkle)
def grip(i,s): return HOLD[i][1]*(1 if i=='lute' else s)      # things lean outwards, the lute lies across
def part(ctx,w,name,mood='calm'):
    """one part alone, in the coordinates of the figure"""
    P=Part(); hair=HAIR[w['haircol']]; f,b=HAIRDO[w['hair']]; k=w['gear']; acc=w['cols'][2]
    at=lambda: (ctx.translate(*HC))
    ctx.save()
    if name in('halo','charms'): charms(P,w,name=='halo')
    elif name=='cloak': cloak(P,w)
    elif name=='hair_back':
        at(); gear_back(P,k,w)
        if k in COVER and b in('topknot','buns','loops','halfup'): b='short' if w['sex']=='m' else 'bob'
        if k=='hood': b='none'
        hair_back(P,b,hair,acc)
    elif name in('head','hair_front'):
        at(); Q=Part()
        if k in COVER and f=='tousled': f='fringe'
        if k in COVER and f in('curls','swept'): f='crop'
        hair_front(Q,f,hair,acc); gear_front(Q,k,w)
        if name=='head': head(P,w,mood,Q)
        else: P=Q
    elif name=='body': body(P,w)
    elif name in('arm_near','arm_far'): arm(P,w,-1 if name=='arm_near' else 1)
    elif name in('leg_near','leg_far'): leg(P,w,-1 if name=='leg_near' else 1)
    elif name in('held_near','held_far'):
        s=-1 if name=='held_near' else 1; i=w['held'][s]
        if i:
            S,Eb,H=armpts(w,s); u=((H[0]-Eb[0])/21*2,(H[1]-Eb[1])/21*2)
            ctx.translate(H[0]+u[0],H[1]+u[1]); ctx.rotate(math.radians(grip(i,s))); hand_item(P,i,w,w['level'])
    P.draw(ctx); ctx.restore()
def weight(px):
    """the house outline: ask for px units; 3 suits play size, 1.2 the half figure"""
    global LINE; LINE=px
def joints(w,pose='stand'):
    """pivot and turn of every part for a pose: this is all the game has to interpolate"""
    p=POSE[pose] if pose!='stand' else dict(head=w['tilt'],**({} if LEGS[w['outfit']] in('cloth','slip') else dict(leg_near=3.5,leg_far=-3.5)))
    piv={n:v for n,_,v in PARTS}; turn={n:p.get(n,0) for n in piv}; lead='far' if w['far'] and (not w['near'] or w['far'] in SWING and w['near'] not in SWING) else 'near'
    if LEGS[w['outfit']] in('cloth','slip'):                # robes keep the legs under them
        for n in('leg_near','leg_far'): turn[n]=turn[n]*.35+turn['body']*.8
    for s,n in ((-1,'near'),(1,'far')):
        S,_,H=armpts(w,s); piv['arm_'+n]=S; piv['held_'+n]=H; it=w['held'][s]
        if 'lead' not in p or (w['near']=='lute' and n=='near'): continue      # a pose may be no more than a mood
        now=math.degrees(math.atan2(H[0]-S[0],H[1]-S[1])); a=turn['arm_'+n]=now-p.get('lead' if n==lead else 'off',0)-turn['body']
        if it and pose!='fallen': turn['held_'+n]=(p['tip'] if it in SWING and n==lead and 'tip' in p else grip(it,s)*(1 if pose!='hurt' else 2))-grip(it,s)-a-turn['body']
    return p,piv,turn
def draw(ctx,w,pose='stand',shadow=True,only=None,line=3.0,**choices):
    """w: a person, or a seed (with choices) to make one"""
    if not isinstance(w,dict): w=person(w,**choices)
    weight(line); p,piv,turn=joints(w,pose); up={n:u for n,u,_ in PARTS}; lie=p.get('lie')
    ctx.save(); ctx.scale(w['scale'],w['scale'])
    if shadow:
        ctx.save(); ctx.translate(2,1); ctx.scale(1,.2); glow(ctx,-12 if lie else 0,0,150 if lie else 62,hx('0a0c24'),.8); ctx.restore()
    ctx.translate(p.get('dx',0),p.get('dy',0))
    if lie: ctx.translate(112,-27); ctx.rotate(math.radians(lie))      # on the back, the head to the left
    def place(n):
        if n=='root': return
        place(up[n]); x,y=piv[n]
        if turn[n]: ctx.translate(x,y); ctx.rotate(math.radians(turn[n])); ctx.translate(-x,-y)
    for n,_,_ in PARTS:
        if (only and n not in only) or (lie and n in('halo','charms')): continue
        ctx.save(); place(n); part(ctx,w,n,p.get('mood','calm')); ctx.restore()
    ctx.restore()

# ------------------------------------------------------------------ frames, icon, half figure
def rr(c,x,y,w,h,r):
    c.new_sub_path()
    for a,b,t in ((x+w-r,y+r,-.5),(x+w-r,y+h-r,0),(x+r,y+h-r,.5),(x+r,y+r,1)): c.arc(a,b,r,t*math.pi,(t+.5)*math.pi)
    c.close_path()
def tile(c,s,quality):
    """the ground inside a frame, for a square of s"""
    q=QUALITY[quality]; L=LEVEL[quality]; c.save(); c.scale(s/96,s/96); rr(c,4,4,88,88,13); c.clip()
    base=hx('7d86a6') if L==0 else q
    top,low=(mix(base,BLUE,.30),mix(base,NIGHT,.72)) if L<4 else (hx('b8652c'),hx('4a2050'))
    c.set_source(vgrad(4,92,((0,top),(1,low)))); c.paint()
    if L>=2:      # rays, faint
        for i in range(12):
            t=i*math.tau/12+.13; c.new_path(); c.move_to(48,46); c.line_to(48+90*math.cos(t-.1),46+90*math.sin(t-.1)); c.line_to(48+90*math.cos(t+.1),46+90*math.sin(t+.1)); c.set_source_rgba(*lite(q,.5),.05+.02*L); c.fill()
    glow(c,44,40,52,lite(base,.4),.5)
    c.restore()
def frame(c,s,quality):
    """the five frames: plain, studded, bracketed, jewelled, crowned"""
    q=QUALITY[quality]; L=LEVEL[quality]; c.save(); c.scale(s/96,s/96); c.set_line_join(cairo.LINE_JOIN_ROUND)
    # soft shade inside, from above left
    c.save(); rr(c,7,7,82,82,9); c.clip()
    for i,w in enumerate((9,6,3)): rr(c,6,6,90,90,10); c.set_source_rgba(*NIGHT,.16); c.set_line_width(w*2); c.stroke()
    c.restore()
    def ring(o,i,ro,ri): rr(c,o,o,96-2*o,96-2*o,ro); rr(c,i,i,96-2*i,96-2*i,ri); c.set_fill_rule(cairo.FILL_RULE_EVEN_ODD)
    c.new_path(); ring(1,9.5,15,7.5); c.set_source_rgb(*INK); c.fill()
    g=cairo.LinearGradient(0,0,96,96)
    for t,k in ((0,lite(q,.72)),(.28,q),(.55,lite(q,.25)),(1,dark(q,.95))): g.add_color_stop_rgb(t,*k)
    c.new_path(); ring(3,8,13,9); c.set_source(g); c.fill(); c.set_fill_rule(cairo.FILL_RULE_WINDING)
    c.new_path(); rr(c,4,4,88,88,12); c.set_source_rgba(1,1,1,.5); c.set_line_width(.8); c.stroke()
    P=Part(); met=q if L<3 else GOLD
    if L==1:
        for x in (6,90):
            for y in (6,90): P.form(E(x,y,3.2),lite(q,.25),sh=(1,1),hi=(.7,.7),ink=.5)
    if L>=2:      # corners: a plate, then a plate with curling ends
        for sx in (1,-1):
            for sy in (1,-1):
                X=lambda u:48+sx*(u-48); Y=lambda v:48+sy*(v-48); k=(0,0,15,18,21)[L]
                if L>=3:
                    for u,v in ((k+2.5,5.6),(5.6,k+2.5)): P.form(E(X(u),Y(v),3.6 if L==3 else 4.2),met,sh=(1,1),hi=(.7,.7),ink=.5)
                P.form([(X(2),Y(5)),(X(5),Y(2)),(X(k),Y(2.4),0),(X(k),Y(9),0),(X(13),Y(9.4),0),(X(9.4),Y(13),0),(X(9),Y(k),0),(X(2.4),Y(k),0)],met,sh=(1.4,1.4),hi=(.9,.9),ink=.5)
                P.form(E(X(7),Y(7),2.5 if L<4 else 3),(0,0,hx('cfe6ff'),hx('c79bff'),RED)[L],sh=(.9,.9),hi=(.6,.6),ink=.25)
    if L>=3:
        for y,g in ((5,1),(91,-1))[:1 if L==3 else 2]:
            P.form([(35,y,0),(41,y-2.6),(48,y-4.4*g if g>0 else y-4),(55,y-2.6),(61,y,0),(55,y+3),(48,y+5),(41,y+3)],GOLD,sh=(1.3,1.3),hi=(.9,.9),ink=.5)
            P.form([(48,y-3,0),(51.4,y,0),(48,y+3,0),(44.6,y,0)],hx('c79bff') if L==3 else RED,sh=(1,.8),hi=(.6,.6),ink=.25)
    weight(2.6); P.draw(c)
    if L>=4: star(c,14,13,7,(1,1,1)); star(c,84,30,4,(1,1,.9)); star(c,70,88,4.6,(1,1,.9))
    c.restore()
def icon(ctx,w,size=96,framed=True):
    """the same person as a square: the face fills the frame"""
    ctx.save()
    if framed: tile(ctx,size,w['quality'])
    ctx.save(); ctx.scale(size/96,size/96); rr(ctx,6,6,84,84,10); ctx.clip()
    k=.69; ctx.translate(47.5,53); ctx.scale(k,k); ctx.translate(-HC[0]-1,-HC[1]-1); weight(3.0)
    for n in('cloak','hair_back','arm_far','body','arm_near','head','hair_front'): part(ctx,w,n)
    ctx.restore()
    if framed: frame(ctx,size,w['quality'])
    ctx.restore()
def half(ctx,w,height=600,mood='calm',grow=1.28,below=52):
    """waist up. The body grows against the head, so that the child's figure turns into a portrait"""
    rec=cairo.RecordingSurface(cairo.CONTENT_COLOR_ALPHA,None); weight(1.25); part(cairo.Context(rec),w,'hair_front')      # how high is the hat?
    top=min(280,max(250,-rec.ink_extents()[1])); z=height/(top-146+below*grow); ctx.save(); ctx.scale(z,z); ctx.translate(0,-(-146+below*grow)); weight(1.25); ctx.push_group()
    for n,_,_ in PARTS:
        if n in('halo','charms') or n.startswith('leg'): continue
        ctx.save()
        if n not in('head','hair_front','hair_back'): ctx.translate(-1,-146); ctx.scale(grow,grow); ctx.translate(1,146)
        part(ctx,w,n,mood); ctx.restore()
    ctx.set_operator(cairo.OPERATOR_ATOP)                  # the lamp from above left, the night from below right
    lamp=w['far'] in('lantern','polelamp')                 # or from the lamp in the hand
    for x0,y0,x1,y1,c,a in ((-90,-250,20,-150,hx('ffdc96'),.08),(100,-70,0,-170,hx('ffb347') if lamp else hx('4a1c70'),.20 if lamp else .26)):
        g=cairo.LinearGradient(x0,y0,x1,y1); g.add_color_stop_rgba(0,*c,a); g.add_color_stop_rgba(1,*c,0); ctx.set_source(g); ctx.paint()
    ctx.set_operator(cairo.OPERATOR_OVER); ctx.pop_group_to_source(); ctx.paint(); ctx.restore()
def bake(w,name,scale=1.0,mood='calm',pad=2):
    """one part as a picture for the atlas: (surface, pivot x, pivot y) in its pixels"""
    weight(3.0); X,Y,W,H=-150,-320,300,350; s=cairo.ImageSurface(cairo.FORMAT_ARGB32,math.ceil(W*scale),math.ceil(H*scale)); c=cairo.Context(s)
    c.scale(scale,scale); c.translate(-X,-Y); part(c,w,name,mood); s.flush(); d=bytes(s.get_data()); st=s.get_stride()
    rows=[y for y in range(s.get_height()) if any(d[y*st:(y+1)*st])]
    if not rows: return None
    cols=[x for y in rows for r in (d[y*st:(y+1)*st],) for x in ((len(r)-len(r.lstrip(b'\0')))//4,(len(r.rstrip(b'\0'))-1)//4)]
    x,y=min(cols)-pad,min(rows)-pad; t=cairo.ImageSurface(cairo.FORMAT_ARGB32,max(cols)-x+1+pad,max(rows)-y+1+pad); c=cairo.Context(t); c.set_source_surface(s,-x,-y); c.paint()
    piv=dict((n,v) for n,_,v in PARTS)[name]
    if piv=='hand': piv=armpts(w,-1 if name=='held_near' else 1)[2]
    return t,(piv[0]-X)*scale-x,(piv[1]-Y)*scale-y

# ------------------------------------------------------------------ the two sheets
GUIDE=dict(seed=5,trade='musician',sex='f',age='adult',quality='S',hair='halfup',haircol='ink',skin=0,eyes='round',iris='c0702e',mouth='smile',gear='pin',near=None,far='lantern',palette='red',build='normal',mark=None,cloak=None,arm={-1:'rest',1:'bent'})
def _p(q,name,title,seed,**k): return name,title,dict(k,seed=seed,quality=q)
CAST=[
 ('阿岚','引灯人',GUIDE),
 _p('SS','戚横江','港卫统领',2,trade='guard',sex='m',age='adult',build='broad',gear='helmet',near='spear',far=None,palette='red',hair='crop',haircol='umber',beard='tash',skin=1,cloak='cape',eyes='keen',iris='7a4a3a',mouth='flat',mark=None),
 _p('SS','柳弦','琴师',3,trade='musician',sex='f',age='adult',gear='pin',near='lute',far=None,palette='violet',hair='loops',haircol='ink',skin=0,cloak='ribbon',eyes='soft',iris='7a55b8',mouth='smile',mark='flower'),
 _p('SS','晏星河','观星人',4,trade='stars',sex='m',age='old',gear='hood',near='staff',far='orb',palette='blue',cloak='hood',hair='swept',haircol='snow',beard='long',skin=0,eyes='soft',mark=None),
 _p('SS','绯袖','扇舞者',5,trade='dancer',sex='f',age='adult',gear='crown',near='fan',far='drum',palette='red',hair='twin',haircol='plum',skin=2,cloak='ribbon',eyes='keen',iris='c0702e',mouth='grin',mark=None),
 _p('SS','苏帆','信使',11,trade='courier',sex='f',age='adult',hair='pony',haircol='chestnut',skin=0,eyes='round',iris='3fa37c',mouth='smile',gear='pin',near=None,far='polelamp',palette='teal',build='normal',mark=None,cloak='cape',tilt=-2,arm={-1:'rest',1:'bent'}),

 _p('S','夜阑','走私客',6,trade='smuggler',sex='f',age='adult',gear=None,near=None,far='umbrella',palette='dusk',hair='hime',haircol='silver',skin=0,cloak=None,eyes='sleepy',iris='a8485c',mouth='smirk',mark=None),
 _p('S','鲁大勺','掌勺',7,trade='cook',sex='m',age='adult',build='stout',gear='chef',near='wok',far=None,palette='white',hair='crop',haircol='umber',beard='full',skin=1,eyes='round',mouth='smile',mark=None),
 _p('S','沈灯儿','灯匠',8,trade='lamps',sex='f',age='adult',gear='goggles',near='hammer',far='lantern',palette='ochre',hair='buns',haircol='rust',skin=0,eyes='round',iris='3a8fb8',mouth='open',mark='freckles'),
 _p('S','潘珠','采珠人',10,trade='diver',sex='f',age='adult',gear='goggles',near='trident',far=None,palette='jade',hair='braid',haircol='teal',skin=2,eyes='keen',iris='3a8fb8',mouth='smirk',mark=None),
 _p('A','空帆','云游僧',11,trade='monk',sex='m',age='adult',build='broad',gear=None,near='staff',far='gourd',palette='ochre',hair='shaven',haircol='ink',skin=1,eyes='closed',mouth='smile',beard=None,mark=None),
 _p('A','丁零','机巧匠',12,trade='tinker',sex='f',age='adult',gear='scarf',near='wrench',far='orb',palette='blue',hair='tail',haircol='wheat',skin=0,eyes='round',iris='3fa37c',mouth='grin',mark='plaster'),

 _p('A','雷帆','大副',13,trade='sailor',sex='m',age='adult',build='broad',gear='cap',near='oar',far='telescope',palette='blue',hair='tousled',haircol='rust',skin=1,eyes='keen',mouth='grin',mark='scar',beard=None),
 _p('A','苓婆婆','药师',14,trade='healer',sex='f',age='old',gear='pin',near=None,far='basket',palette='jade',hair='halfup',haircol='snow',skin=0,eyes='soft',mouth='smile',mark='glasses',cloak=None),
 _p('A','钱三算','账房',15,trade='books',sex='m',age='adult',build='stout',gear='round',near=None,far='abacus',palette='wine',hair='crop',haircol='ink',beard='tash',skin=0,eyes='narrow',mouth='smirk',mark=None),
 _p('B','裴针','裁缝',16,trade='tailor',sex='f',age='adult',gear=None,near='scissors',far=None,palette='rose',hair='bob',haircol='night',skin=0,eyes='soft',mouth='cat',mark=None),
 _p('B','燕小七','信差',17,trade='courier',sex='m',age='child',gear='band',near=None,far='parcel',palette='red',hair='tousled',haircol='chestnut',skin=1,cloak='scarf',eyes='round',iris='c0702e',mouth='open',mark='freckles'),
 _p('B','石磨','港卫',18,trade='guard',sex='m',age='adult',build='stout',gear='band',near='sword',far='shield',palette='slate',hair='topknot',haircol='umber',skin=3,cloak=None,eyes='round',mouth='flat',beard='full',mark=None),

 _p('B','墨池','书吏',9,trade='scribe',sex='m',age='adult',build='slim',gear='tall',near='brush',far='scroll',palette='jade',hair='crop',haircol='ink',skin=0,eyes='soft',mouth='smile',mark=None,beard=None),
 _p('B','卷卷','鼓手',20,trade='dancer',sex='f',age='child',gear=None,near=None,far='drum',palette='teal',hair='curls',haircol='chestnut',skin=3,cloak=None,eyes='round',iris='c0702e',mouth='open',mark=None),
 _p('C','老蓑','渔翁',21,trade='fisher',sex='m',age='old',gear='straw',near='oar',far=None,palette='teal',hair='crop',haircol='snow',skin=2,cloak='straw',eyes='narrow',beard='goat',mouth='grin',mark=None),
 _p('C','豆角','帮厨',22,trade='cook',sex='f',age='child',gear='scarf',near='ladle',far='steamer',palette='jade',hair='braids',haircol='wheat',skin=0,eyes='round',iris='7a4a3a',mouth='smile',mark=None),
 _p('C','海小顺','水手',23,trade='sailor',sex='m',age='adult',build='slim',gear='scarf',near='oar',far=None,palette='white',hair='tousled',haircol='umber',skin=2,eyes='round',mouth='smile',mark=None,beard=None),
 _p('C','阿磬','学徒',24,trade='lamps',sex='m',age='child',gear=None,near=None,far='lantern',palette='sand',hair='swept',haircol='ink',skin=1,eyes='round',iris='7a4a3a',mouth='smile',mark='plaster')]
def night(c,W,H,seed=5,horizon=None):
    """calm sky: indigo to violet, the river of stars from lower left to upper right"""
    r=Rnd(seed); c.set_source(vgrad(0,H,((0,NIGHT),(.55,BLUE),(1,mix(BLUE,VIOLET,.75))))); c.paint()
    for i in range(26):
        t=i/25; x,y=W*(t*1.1-.05),H*(.92-.86*t)+math.sin(t*7)*H*.03; glow(c,x,y,H*.16,hx('7f7fd8'),.085)
    for i in range(520):
        t=r.random(); g=r.gauss(0,.07); x,y=W*t,H*(.92-.86*t)+math.sin(t*7)*H*.03+g*H; q=r.random()
        c.new_path(); ell(c,x,y,.5+q*q*1.3); c.set_source_rgba(1,1,.94,.25+.55*q); c.fill()
    for i in range(150):
        q=r.random(); c.new_path(); ell(c,r.random()*W,r.random()*H,.5+q*q); c.set_source_rgba(.9,.93,1,.2+.4*q); c.fill()
    for i in range(12): star(c,r.random()*W,r.random()*H,r.uniform(3,7),(1,.98,.9),.8,.14)
def text(c,s,x,y,size,col,face='LXGW WenKai',bold=True,align=.5,ink=None):
    c.select_font_face(face,cairo.FONT_SLANT_NORMAL,cairo.FONT_WEIGHT_BOLD if bold else cairo.FONT_WEIGHT_NORMAL); c.set_font_size(size); w=c.text_extents(s).x_advance
    c.move_to(x-w*align,y)
    if ink: c.text_path(s); c.set_source_rgb(*INK); c.set_line_width(ink*2); c.set_line_join(cairo.LINE_JOIN_ROUND); c.stroke(); c.move_to(x-w*align,y)
    c.set_source_rgb(*col); c.show_text(s); return w
def badge(c,x,y,q,k=1):
    """the letter of the quality on its own colour"""
    w=30*k if q=='SS' else 22*k; c.save(); rr(c,x-w/2,y-11*k,w,22*k,7*k); c.set_source_rgb(*INK); c.set_line_width(5*k); c.stroke_preserve()
    c.set_source(vgrad(y-11*k,y+11*k,((0,lite(QUALITY[q],.45)),(1,dark(QUALITY[q],.5))))); c.fill(); text(c,q,x,y+6.2*k,17*k,(1,1,1),'WenQuanYi Zen Hei',True,.5,1.6*k); c.restore()
def shelf(c,x0,x1,y):
    """a lacquered jetty to stand on"""
    c.save(); c.set_source(vgrad(y-6,y+34,((0,hx('7a4a38')),(.2,hx('5a342a')),(1,hx('33201f'))))); rr(c,x0,y-6,x1-x0,42,9); c.set_source_rgb(*INK); c.set_line_width(6); c.stroke(); rr(c,x0,y-6,x1-x0,42,9)
    c.set_source(vgrad(y-6,y+36,((0,hx('8a5640')),(.22,hx('5f372c')),(1,hx('38211f'))))); c.fill(); line(c,[(x0+8,y-3.6),(x1-8,y-3.6)],1.6,hx('c98d5c'),.8); line(c,[(x0+10,y+31),(x1-10,y+31)],1.2,GOLD,.75); line(c,[(x0+10,y+4.5),(x1-10,y+4.5)],1.2,GOLD,.55); c.restore()
def save(s,fn):
    """a smaller PNG than Cairo's own: every line takes the filter that suits it, then zlib at its best"""
    import zlib,struct
    EVEN=bytes((v&254)|(v>>7) for v in range(256))       # seven bits a channel: unseen, a quarter smaller
    s.flush(); W,H,st,d=s.get_width(),s.get_height(),s.get_stride(),bytes(s.get_data()); out=bytearray(); prev=bytes(3*W)
    for y in range(H):
        r=d[y*st:y*st+4*W]; row=bytearray(3*W); row[0::3]=r[2::4]; row[1::3]=r[1::4]; row[2::3]=r[0::4]; row=bytes(row).translate(EVEN); L=bytes(3)+row[:-3]
        C=[row,bytes((a-b)&255 for a,b in zip(row,L)),bytes((a-b)&255 for a,b in zip(row,prev)),bytes((a-((b+c)>>1))&255 for a,b,c in zip(row,L,prev))]
        UL=bytes(3)+prev[:-3]
        def pa(a,b,c):
            p=a+b-c; x,y,z=abs(p-a),abs(p-b),abs(p-c); return a if x<=y and x<=z else b if y<=z else c
        C.append(bytes((v-pa(a,b,c))&255 for v,a,b,c in zip(row,L,prev,UL)))
        k=min(range(5),key=lambda i:sum(v if v<128 else 256-v for v in C[i])); out.append(k); out+=C[k]; prev=row
    ck=lambda t,b: struct.pack('>I',len(b))+t+b+struct.pack('>I',zlib.crc32(t+b))
    open(fn,'wb').write(b'\x89PNG\r\n\x1a\n'+ck(b'IHDR',struct.pack('>IIBBBBB',W,H,8,2,0,0,0))+ck(b'IDAT',zlib.compress(bytes(out),9))+ck(b'IEND',b''))
def people(fn):
    W,H=1280,1440; s=cairo.ImageSurface(cairo.FORMAT_RGB24,W,H); c=cairo.Context(s); night(c,W,H)
    for i,(name,title,k) in enumerate(CAST):
        if i%6==0: shelf(c,24,W-24,(i//6)*352+322)
    for i,(name,title,k) in enumerate(CAST):
        w=person(**k); x=126+(i%6)*205.6; y=(i//6)*352+321
        glow(c,x,y-130,150,hx('7c8fe6'),.30); c.save(); c.translate(x,y-2); draw(c,w); c.restore()
    for i,(name,title,k) in enumerate(CAST):
        x=126+(i%6)*205.6; y=(i//6)*352+345
        c.select_font_face('LXGW WenKai',0,1); c.set_font_size(19); a=c.text_extents(name).x_advance; c.set_font_size(15); b=c.text_extents(title).x_advance; q=k['quality']; bw=30 if q=='SS' else 22; t=bw+8+a+8+b; x0=x-t/2
        badge(c,x0+bw/2,y-5,q,.84); text(c,name,x0+bw+7,y+1,19,PAPER,align=0); text(c,title,x0+bw+15+a,y+.5,15,hx('d9b27a'),bold=False,align=0)
    save(s,fn)
def one(fn):
    """one person in every size in which the game shows her"""
    W,H=1280,1120; s=cairo.ImageSurface(cairo.FORMAT_RGB24,W,H); c=cairo.Context(s); night(c,W,H,8); w=person(**GUIDE); name='阿岚'
    # full figure
    shelf(c,24,470,694); glow(c,247,420,330,hx('7c8fe6'),.4); c.save(); c.translate(258,693); c.scale(2.34,2.34); draw(c,w,line=1.7); c.restore()
    badge(c,128,715,w['quality'],1.05); text(c,name,152,722,25,PAPER,align=0); text(c,'引灯人 · 百工坊',214,721,19,hx('d9b27a'),bold=False,align=0)
    # cut-in: the half figure breaks the frame at the top
    x,y,pw,ph=500,96,756,604
    def panel(): c.new_path(); c.move_to(x+54,y); c.line_to(x+pw,y); c.line_to(x+pw-54,y+ph); c.line_to(x,y+ph); c.close_path()
    panel(); c.set_source_rgb(*INK); c.set_line_width(14); c.set_line_join(cairo.LINE_JOIN_ROUND); c.stroke(); panel(); c.set_source_rgb(*GOLD); c.set_line_width(8); c.stroke()
    c.save(); panel(); c.clip(); c.set_source(vgrad(y,y+ph,((0,hx('2a2360')),(.5,hx('7a3a6a')),(1,hx('e0703a'))))); c.paint(); r=Rnd(3); cx,cy=x+330,y+330
    for i in range(54):
        t=i*math.tau/54+r.uniform(-.04,.04); d=r.uniform(.008,.03); c.new_path(); c.move_to(cx+150*math.cos(t),cy+150*math.sin(t)); c.line_to(cx+900*math.cos(t-d),cy+900*math.sin(t-d)); c.line_to(cx+900*math.cos(t+d),cy+900*math.sin(t+d)); c.set_source_rgba(1,.86,.55,.16); c.fill()
    glow(c,cx,cy,380,hx('ffd27a'),.55); c.restore()
    c.save(); c.new_path(); c.rectangle(x+53,0,W,y+4); c.move_to(x+54,y); c.line_to(x+pw,y); c.line_to(x+pw-54,y+ph); c.line_to(x,y+ph); c.close_path(); c.clip(); c.translate(x+330,y+ph); half(c,person(**dict(GUIDE,arm={-1:'rest',1:'lift'})),600); c.restore()
    panel(); c.save(); c.clip(); c.restore()
    for i,ch in enumerate('引星入港'): text(c,ch,x+(62,55,131,124)[i],y+(500,568,512,580)[i],66,PAPER,ink=4.5)
    # icons
    # poses
    shelf(c,24,W-24,1046)
    for i,(p,t) in enumerate((('stand','站立'),('strike','出手'),('hurt','受击'),('fallen','倒下'))):
        px=(128,348,604,842)[i]; c.save(); c.translate(px,1045); draw(c,w,p); c.restore(); text(c,t,px+(78 if p=='fallen' else 0),1070,19,PAPER)
    for px,py,sz in ((1010,850,168),(1190,850,72),(1190,938,48)): c.save(); c.translate(px,py); icon(c,w,sz); c.restore()
    text(c,'头像',1094,1070,19,PAPER)
    save(s,fn)
if __name__=='__main__':
    import sys
    for n,f in (('people.png',people),('one.png',one)):
        if len(sys.argv)<2 or n in sys.argv[1:]: f(n)
def star_ring(c):
    c.translate(0,-176)
    for r,wd,al in ((88,2.2,.9),(80,1,.7)): c.new_path(); c.arc(0,0,r,0,math.tau); c.set_source_rgba(*GOLD,al); c.set_line_width(wd); c.stroke()
    for i in range(16):
        t=i*math.tau/16; x,y=math.sin(t)*88,-math.cos(t)*88
        if i%2: c.new_path(); ell(c,x,y,2.6); c.set_source_rgb(*lite(GOLD,.6)); c.fill()
        else: star(c,x,y,9 if i%4==0 else 6.5,lite(GOLD,.6))
def charm_places(w):
    L=w['level']; r=Rnd(w['seed'],'charms'); pole_=w['near'] in HOLD and HOLD[w['near']][0]=='pole'
    a,b=(r.uniform(-128,-84),r.uniform(-62,-30))[::1 if r.random()<.5 else -1]
    spots=[(87,a),(-87,b) if not pole_ else (-88,r.uniform(-52,-30)),(80,-222)][:(0,0,1,2,3)[L]]
    if w['seed']%2 and not pole_ and w['hair'] not in('pony','twin'): spots=[(-x,y) for x,y in spots]
    spots=[(x+r.uniform(-3,3),min(y,-66) if w['cloak']=='ribbon' else y) for x,y in spots]
    sparks=[]
    for i in range((0,3,4,6,9)[L]):
        y=r.uniform(-228,-12); k=1 if i%2 else -1
        sparks.append((k*r.uniform(62 if y<-130 else 44,88),y,r.uniform(2.6,5.6)))
    return spots,sparks
def star_lamp(c,w,x,y):
    q=QUALITY[w['quality']]; P=Part()
    P.on(lambda c: glow(c,x,y,26,q,.75))
    P.form([(x,y-13,0),(x+7.5,y,0),(x,y+13,0),(x-7.5,y,0)],lite(q,.45),sh=(2.4,1.5),shc=q,hi=(1.4,1.4),ink=.8,deco=lambda c:star(c,x-1,y-2,6,(1,1,1)))
    P.form(E(x,y-15.5,2.6),GOLD,sh=(.8,.8),hi=None,ink=.7); P.form(E(x,y+15,2),GOLD,sh=(.8,.8),hi=None,ink=.7)
    P.draw(c)
